import type { TFunction } from 'i18next'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { PickedPhoto } from '@/platform/photoPicker'

export type ProfileChanges = [photo: Partial<PickedPhoto>, name?: string, oldName?: string]

/** Sends what has changed: the picture, the name, or both in parallel. It shows the outcome of each. */
export async function saveProfile(t: TFunction, ...[photo, name, oldName]: ProfileChanges) {
  const { user } = Core.Launcher.user
  if (!user) return
  const showOutcome = (request: Promise<void>) => request.then(() => toastMsgShow(t('common.1')), tellFailure)
  const { uri, type = '', fileName = '' } = photo
  // The name can be changed only once, so a new picture alone or a blank at its end must not count as a change.
  const newName = name !== oldName && name?.trim()
  await Promise.all([
    uri && showOutcome(user.uploadAvatar({ uri, type, name: fileName })),
    newName && newName !== oldName && showOutcome(user.updateNickname(newName)),
  ])
}
