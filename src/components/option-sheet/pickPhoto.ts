/*
 * Asks the platform's picker for a picture and keeps it in OptionSheet.
 */
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { photoPicker } from '@/platform/photoPicker'
import { OptionSheet } from './OptionSheet'

type PhotoSource = 'Camera' | 'Gallery'

/** Lets the user take or choose a profile picture. */
export async function pickPhoto(source: PhotoSource) {
  try {
    // Awaited inside the `try`, so that a rejected pick ends in a toast.
    const photo = await (source === 'Camera' ? photoPicker.takePhoto() : photoPicker.choosePhoto())
    if (photo) OptionSheet.setAvatarFile(photo)
  } catch (error) {
    toastMsgShow(error)
  }
}
