/*
 * Lists three moments of a subscription on a time line: the subscription itself, the start of the
 * interest and its first payment. Each step puts a title and a text into a `ScheduleItem`, which
 * learns from the index whether it is at an end of the line.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/uiKit'
import { getMomentWithFormat } from '@/core/time/dateHelpers'
import { EARN_SCHEDULE_TIME_FORMAT } from '../earnConstants'
import { EarnDetailItemTitleText } from './EarnDetailItemTitleText'
import { firstEarningDay } from './firstEarningDay'
import { ScheduleItem } from './ScheduleItem'

/** When a subscription made now starts to earn, and when it first pays. */
export function EarnDetailItemSchedule() {
  const { t } = useTranslation()
  // Accrual and payment share this day, the one after now: on 2025-03-10 both steps read
  // 2025-03-11, at 08:00 and at 10:00.
  const firstDay = firstEarningDay()
  const steps = [
    { title: t('earn.detail.schedule.subscription'), text: getMomentWithFormat(EARN_SCHEDULE_TIME_FORMAT) },
    { title: t('earn.detail.schedule.interestAccrual'), text: `${firstDay}, 08:00` },
    { title: t('earn.detail.schedule.interestPayment'), text: `${firstDay}, 10:00` },
  ]
  return (
    <View>
      <Text style={styles.title}>{t('earn.detail.schedule.title')}</Text>
      {steps.map((step, index) => (
        <ScheduleItem key={step.title} isFirst={index === 0} isLast={index === steps.length - 1}>
          <EarnDetailItemTitleText {...step} />
        </ScheduleItem>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ title: { fontWeight: '500' } })
