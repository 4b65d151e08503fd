/*
 * Draws one round of the page's list: a line with its countdown or end price, then a row for each
 * bet. The clock and the round's end time give the seconds left, and these give the state that
 * decides whether the round is drawn and what it counts. Bets go to a memoized row of their own,
 * so the ticking clock does not render them again.
 */
import { observer } from 'mobx-react-lite'
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { TrendIcons } from '@/assets/TrendIcons'
import { CoinLogo } from '@/components/pictures/CoinLogo'
import { Divider } from '@/components/pictures/Divider'
import { SvgXml } from '@/components/pictures/SvgXml'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import { OPEN } from '@/models/margin/binary/bets'
import type { Issues } from '@/models/margin/binary/Issues'
import type { RoundRecord } from '@/models/margin/binary/RoundRecords'
import { BetRow } from '../rounds/BetRow'
import { RoundLine } from '../rounds/RoundLine'
import { pauseSeconds, ROUND_STATE, roundState } from '../rounds/roundState'
import { SideArrow } from '../rounds/SideArrow'
import { useClock } from '../useClock'
import { roundColumns, roundInset } from './roundColumns'

/**
 * Shortens a masked id by one star and by the first digit after the stars: "12***3456" becomes
 * "12**456". An id of another shape stays as it is, and null gives undefined.
 */
const shortId = (uid: string | null) => uid?.replace(/^(\d+)\*(\*+)\d(\d+)$/, '$1$2$3')

/** One bet of any player. */
const PublicBet = memo(({ bet }: { bet: RoundRecord['list'][number] }) => {
  // A bet that is still open also gets "lose" here, but its icon is left out below.
  const result = bet.result > 0 ? 'win' : 'lose'
  const cells = [
    {
      text: figure(bet.price, { digits: 2, round: 'ROUND' }),
      icon: bet.result !== OPEN && <SvgXml testID={result} xml={TrendIcons[result]} width={12} />,
    },
    { icon: <SideArrow isUp={bet.buy} /> },
    { text: figure(bet.odds, { digits: 3, round: 'ROUND' }) },
    { text: String(bet.amount), icon: <CoinLogo code="USDT" size={12} /> },
    { text: shortId(bet.uid) },
  ]
  return <BetRow columns={roundColumns} cells={cells} />
})

type Props = { data: RoundRecord; tracker: Issues; hasDivider: boolean }

/** One round with the bets of all players. After it ends, it re-renders only when its data changes. */
export const OptionsRoundItem = observer(({ data, tracker, hasDivider }: Props) => {
  const { t } = useTranslation()
  const now = useClock(data.endTime)
  const left = (data.endTime - now) / 1000
  const state = roundState(left, tracker.interval)
  // The return has to stay below the hooks, because React needs the same hooks to run in each
  // render.
  if (state === ROUND_STATE.UPCOMING) return null

  const isBuying = state === ROUND_STATE.BUYING
  // Buying stops pauseSeconds before the end, so that time is taken off the countdown. With a
  // pause of 30 and 45.5 seconds left, 15.5 remain: the line shows 15, and the progress of a
  // one-minute round is 1 - 15.5 / 60, about 0.74. After buying, the count runs one second ahead
  // of the end and is measured against the pause instead.
  const seconds = isBuying ? left - pauseSeconds : left - 1
  // Two decimals are the fallback for a product that has no configured price digits. An end price
  // that is missing or zero shows the settling text instead of a number.
  const digits = Core.Launcher.cfd.total[tracker.detail.code]?.config?.priceDigit ?? 2
  return (
    <View testID="round" style={styles.round}>
      {hasDivider && <Divider style={styles.divider} />}
      <RoundLine
        state={state}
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
