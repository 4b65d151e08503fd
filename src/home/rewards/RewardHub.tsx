/*
 * Lays out the reward page: header, tabs, the tasks of the chosen tab, and the terms. All data and
 * actions come from useReward; the only state kept here is the chosen tab. A check-in goes from
 * the header to the hook, a claim from a task row to the same hook, and the observer draws the
 * result. Only the first check-in task is used.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { PageTabs } from '../PageTabs'
import { useReward } from '../promoHooks'
import { TitledPage } from '../TitledPage'
import { AdvancedTask } from './AdvancedTask'
import { NewUserTask } from './NewUserTask'
import { RewardHeader } from './RewardHeader'
import { RewardTerms } from './RewardTerms'

export const RewardHub = observer(() => {
  const { t } = useTranslation()
  const reward = useReward()
  const { checkInTask, newUserTask, advancedTask } = reward.rewardData
  const [chosenTab, setChosenTab] = useState(0)
  // The order of the labels is what gives the tabs their numbers: 0 for new users, 1 for advanced
  // tasks. The second is left out when it would be empty.
  const labels = [
    t('rewardHub.newUserTaskTab'),
    ...(advancedTask.length ? [t('rewardHub.advancedTaskTab')] : []),
  ]
  // The advanced tasks can vanish with a reload while their tab is chosen. Then one label is left
  // and Math.min(1, 0) falls back to tab 0.
  const tab = Math.min(chosenTab, labels.length - 1)

  // Tab 1 exists only when there are advanced tasks, so just the other list needs a picture for
  // being empty.
  const rows = () => {
    if (tab === 1) return advancedTask.map((task) => <AdvancedTask key={task.id} task={task} />)
    if (!newUserTask.length) return <EmptyBox style={styles.empty} />
    return newUserTask.map((task) => <NewUserTask key={task.id} task={task} onClaim={reward.handleClaim} />)
  }
  return (
    <TitledPage title={t('rewardHub.header')}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <RewardHeader
          checkInTask={checkInTask[0]}
          isCheckedIn={reward.disabledCheckIn}
          isSending={reward.isCheckingIn}
          onCheckIn={reward.checkInButtonPress}
        />
        <PageTabs labels={labels} selected={tab} onChange={setChosenTab} />
        <View style={styles.tasks}>
          {reward.loader ? <WhenKnown loader={reward.loader}>{rows()}</WhenKnown> : rows()}
          {/* A claimed task moves up, and the next one comes under the finger. */}
          <DoubleTapShield renewOn={newUserTask.map(({ id }) => id).join()} />
        </View>
        <RewardTerms />
      </ScrollView>
    </TitledPage>
  )
})

const styles = StyleSheet.create({
  tasks: { gap: 12, paddingTop: 16, paddingHorizontal: 20 },
  empty: { paddingVertical: 32 },
})
