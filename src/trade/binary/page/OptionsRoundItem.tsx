import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Divider } from '@/components/pictures/Divider'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import type { Issues } from '@/models/margin/binary/Issues'
import type { RoundRecord } from '@/models/margin/binary/RoundRecords'
import { RoundLine } from '../rounds/RoundLine'
import { pauseSeconds, ROUND_STATE, roundState } from '../rounds/roundState'
import { useClock } from '../useClock'
import { PublicBet } from './PublicBet'
import { roundInset } from './roundColumns'

type Props = { data: RoundRecord; tracker: Issues; hasDivider: boolean }

/** One round with the bets of all players. After it ends, it re-renders only when its data changes. */
export const OptionsRoundItem = observer(({ data, tracker, hasDivider }: Props) => {
  const { t } = useTranslation()
  const { now, hasTicked } = useClock(data.endTime)
  const left = (data.endTime - now) / 1000
  const state = roundState(left, tracker.interval)
  if (state === ROUND_STATE.UPCOMING) return null

  const isBuying = state === ROUND_STATE.BUYING
  const seconds = isBuying ? left - pauseSeconds : left - 1
  const digits = Core.Launcher.cfd.total[tracker.detail.code]?.config?.priceDigit ?? 2
  return (
    <View testID="round" style={styles.round}>
      {hasDivider && <Divider style={styles.divider} />}
      <RoundLine
        state={hasTicked ? state : ROUND_STATE.NONE}
        seconds={Math.max(0, Math.floor(seconds))}
        progress={1 - seconds / (isBuying ? tracker.interval * 60 : pauseSeconds)}
        endPrice={
          Number(data.endPrice)
            ? figure(data.endPrice, { digits, round: 'ROUND' })
            : t('tradeSheet.binary.settling')
        }
        names={tracker.config?.name}
        minutes={tracker.interval}
        endTime={data.endTime}
      />
      {data.list.map((bet) => (
        <PublicBet key={bet.uid} bet={bet} />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({
  round: { paddingTop: 6, paddingBottom: 10, paddingHorizontal: roundInset },
  divider: { position: 'absolute', top: 0, left: 0, right: 0 },
})
