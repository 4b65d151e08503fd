import { Share } from 'react-native'
import { clipboard } from './clipboard'

/** Offers a text to other apps; where the system has no share sheet, the text is copied. */
export async function shareText(message: string): Promise<'shared' | 'dismissed' | 'copied'> {
  try {
    // A browser resolves with undefined, and rejects when the sheet is dismissed.
    const result = await Share.share({ message })
    return result?.action === Share.dismissedAction ? 'dismissed' : 'shared'
  } catch (error) {
    if (error instanceof Error && error.name === 'AbortError') return 'dismissed'
    await clipboard.copy(message)
    return 'copied'
  }
}
