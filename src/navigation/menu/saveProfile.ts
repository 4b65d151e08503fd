import type { TFunction } from 'i18next'
import { Core } from '@/core/Core'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { PickedPhoto } from '@/platform/photoPicker'

async function pictureOf({ uri = '', type = '', fileName: name = '' }: Partial<PickedPhoto>) {
  // A browser hands out addresses in its own memory, which mean nothing to the server.
  if (!/^(blob|data):/.test(uri)) return { uri, type, name }
  return new File([await (await fetch(uri)).blob()], name, { type })
}

/** Sends what has changed: the picture, the name, or both side by side. */
export function saveProfile(t: TFunction, photo: Partial<PickedPhoto>, name?: string, oldName?: string) {
  const { user } = Core.Launcher.user
  if (!user) return
  const tell = (request: Promise<void>) => request.then(() => toastMsgShow(t('common.1')), toastMsgShow)
  if (photo.uri) tell(pictureOf(photo).then((picture) => user.uploadAvatar(picture)))
  if (name && name !== oldName) tell(user.updateNickname(name))
}
