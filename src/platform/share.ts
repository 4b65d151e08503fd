import { Share } from 'react-native'
import { clipboard } from './clipboard'

/** Offers a text to other apps; where the system has no share sheet, the text is copied. */
export async function shareText(message: string): Promise<'shared' | 'dismissed' | 'copied'> {
  try {
    const { action } = await Share.share({ message })
    return action === Share.dismissedAction ? 'dismissed' : 'shared'
  } catch {
    await clipboard.copy(message)
    return 'copied'
  }
}
