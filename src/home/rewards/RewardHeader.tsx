/*
 * Draws the top of the reward page from its props alone, and everything in it turns on whether a
 * check-in task was passed. With a task, the task's own texts, the button and the check-in picture
 * show; without one, translated standard texts stand beside the banner. A press goes up through
 * onCheckIn, and its effect comes back down as isSending and isCheckedIn.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import type { Task } from '@/account/user/answers'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { Text } from '@/components/text/Text'
import { langMapping } from '@/core/language/parseRemoteLang'
import { appTheme } from '@/core/theme/appTheme'
import { TaskButton } from './TaskButton'

type Props = { checkInTask?: Task; isCheckedIn: boolean; isSending: boolean; onCheckIn: () => void }

/** The daily check-in, or a greeting where there is none. */
export function RewardHeader({ checkInTask, isCheckedIn, isSending, onCheckIn }: Props) {
  const { t, i18n } = useTranslation()
  // A task's text holds one part per language, divided by semicolons and in the order of
  // langMapping. With the language at index 1, 'a;b;c' gives 'b'. No part at that index gives
  // undefined.
  const partOf = (text: string) => text.split(';')[langMapping.indexOf(i18n.language)]
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <Text style={styles.title}>{checkInTask ? partOf(checkInTask.name) : t('rewardHub.title')}</Text>
        <Text style={styles.subtitle}>
          {checkInTask ? partOf(checkInTask.subname) : t('rewardHub.subtitle')}
        </Text>
        {checkInTask && (
          <TaskButton
            isAccented
            isFinished={isCheckedIn}
            isSending={isSending}
            title={t(isCheckedIn ? 'rewardHub.checkIn.alreadyButton' : 'rewardHub.checkIn.button')}
            onPress={onCheckIn}
          />
        )}
      </View>
      {checkInTask ? (
        <Svg source={Svgs.rewards.checkIn} width={158} height={173} />
      ) : (
        <Svg source={Svgs.rewards.banner} width={220} height={160} />
      )}
    </View>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 180, paddingHorizontal: 20 },
  texts: { flex: 1, gap: 8 },
  title: { fontSize: 22, lineHeight: 28, fontWeight: '700' },
  subtitle: { marginBottom: 8, fontSize: guide.fontSize.M, lineHeight: 20, color: colors.grey8 },
})
