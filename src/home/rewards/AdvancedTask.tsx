/*
 * Shows a task with a button to take part in it. A press first opens the place the task leads to
 * and then, if the task has an API path, checks in and shows the server's message or the failure.
 */
import { useTranslation } from 'react-i18next'
import type { Task } from '@/account/user/answers'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { redirectNativePath } from '@/navigation/route/redirectNativePath'
import { TaskBox } from './TaskBox'
import { TaskButton } from './TaskButton'

async function takePart({ nativePage, nativeTargetUrl, nativeText, hrefNative, href }: Task) {
  redirectNativePath(navigator.navigate, nativePage, nativeTargetUrl, nativeText, hrefNative)
  // Other values of href are no check-in calls, so for them the navigation is all that happens.
  if (!href.startsWith('/api')) return
  // A time-out brings no message.
  await Core.Launcher.app.checkin(href).then(
    ({ message }) => message && toastMsgShow(message),
    (failure) => failure && tellFailure(failure),
  )
}

export function AdvancedTask({ task }: { task: Task }) {
  const { t } = useTranslation()
  // takePart waits for the check-in to settle, so the sending lasts until the answer has been
  // dealt with.
  const { handlePress } = useSending(() => takePart(task))
  return (
    <TaskBox task={task}>
      <TaskButton title={t('rewardHub.advancedTask.participate')} onPress={handlePress} />
    </TaskBox>
  )
}
