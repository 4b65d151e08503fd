import type { TFunction } from 'i18next'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { PickedPhoto } from '@/platform/photoPicker'

/** Sends what has changed: the picture, the name, or both in parallel. */
export function saveProfile(t: TFunction, photo: Partial<PickedPhoto>, name?: string, oldName?: string) {
  const { user } = Core.Launcher.user
  if (!user) return
  const showOutcome = (request: Promise<void>) => request.then(() => toastMsgShow(t('common.1')), tellFailure)
  const { uri, type = '', fileName = '' } = photo
  if (uri) showOutcome(user.uploadAvatar({ uri, type, name: fileName }))
  if (name && name !== oldName) showOutcome(user.updateNickname(name))
}
