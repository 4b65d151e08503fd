/*
 * Copies text to the system clipboard and reads it back, both asynchronously.
 */
import * as Clipboard from 'expo-clipboard'

export const clipboard = {
  copy: (text: string): Promise<boolean> => Clipboard.setStringAsync(text),
  read: (): Promise<string> => Clipboard.getStringAsync(),
}
