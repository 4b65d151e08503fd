/*
 * Shows a task with its prize and one button, whose title, look and action all follow from the
 * task's status.
 */
import { useTranslation } from 'react-i18next'
import { navigator } from '@/navigation/route/navigator'
import { redirectNativePath } from '@/navigation/route/redirectNativePath'
import type { ListedTask } from './groupTasks'
import { TaskBox } from './TaskBox'
import { TaskButton } from './TaskButton'

/** A task that leads to where it is done, and is claimed afterwards. */
export function NewUserTask({ task, onClaim }: { task: ListedTask; onClaim: (task: ListedTask) => void }) {
  const { t } = useTranslation()
  // The "--" replaces a prize value that is undefined, but not one that is null.
  const { hidePrize, prizeValue = '--', currency, status, nativePage } = task
  // Zero means ready to claim, and above zero finished. Math.sign reduces the status to -1, 0 or
  // 1, so a status of 3 uses the title of 1.
  const isClaimable = status === 0
  return (
    <TaskBox task={task} prize={hidePrize ? t('rewardHub.randomPrize') : `${prizeValue} ${currency}`}>
      <TaskButton
        title={t(`rewardHub.status.${Math.sign(status)}`)}
        isAccented={isClaimable}
        isFinished={status > 0}
        onPress={() => (isClaimable ? onClaim(task) : redirectNativePath(navigator.navigate, nativePage))}
      />
    </TaskBox>
  )
}
