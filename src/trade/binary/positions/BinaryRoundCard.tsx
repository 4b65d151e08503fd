/*
 * Draws one of the user's rounds as a line with its countdown or end price, followed by the bets
 * in it. The clock gives the seconds left, from which the state is worked out. That state also
 * tells each bet whether it is closed, so all payouts of a round switch from the dash to the
 * result together.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CoinLogo } from '@/components/pictures/CoinLogo'
import { Core } from '@/core/Core'
import { figure } from '@/core/numbers/figure'
import type { Bet, BetRound } from '@/models/margin/binary/BetRounds'
import { BetRow, type Cell } from '../rounds/BetRow'
import { RoundLine } from '../rounds/RoundLine'
import { pauseSeconds, ROUND_STATE, roundState } from '../rounds/roundState'
import { SideArrow } from '../rounds/SideArrow'
import { useClock } from '../useClock'
import { betColumns } from './betColumns'

const usdt = <CoinLogo code="USDT" size={12} />

/**
 * A closed bet whose income has not arrived gets an empty cell. The check names null and undefined
 * because 0 is a real result and has to be shown.
 */
function payoutOf({ income }: Bet, isClosed: boolean): Cell {
  if (!isClosed) return { text: ' - ' }
  if (income === null || income === undefined) return {}
  return {
    text: figure(income, { digits: Core.Launcher.game.sysPriceCoinPrecision, commas: false }),
    icon: usdt,
  }
}

const OwnBet = observer(({ bet, isClosed }: { bet: Bet; isClosed: boolean }) => {
  const { t } = useTranslation()
  const digits = bet.lastNo?.split(',')
  // An empty text and a list of all ten digits both mean no restriction, so both read "All".
  // Otherwise the digits are joined: "2,4" becomes "24". If lastNo is missing altogether, the cell
  // has no text.
  const isPlain = bet.lastNo === '' || digits?.length === 10
  const cells = [
    { text: figure(bet.livePrice, { digits: 2, round: 'ROUND' }) },
    { icon: <SideArrow isUp={bet.buy} /> },
    { text: figure(bet.odds, { digits: 3, trim: true }) },
    { text: figure(bet.amount, { digits: 0, round: 'ROUND', commas: false }), icon: usdt },
    { text: isPlain ? t('options.trade.All') : digits?.join('') },
    payoutOf(bet, isClosed),
  ]
  return <BetRow columns={betColumns} cells={cells} />
})

/** One round with the user's bets in it. It counts down by its own end time. */
export const BinaryRoundCard = observer(({ data }: { data: BetRound }) => {
  const { endTime, endPrice, period } = data
  const left = (endTime - useClock(endTime)) / 1000
  const state = roundState(left)
  // Cutting to whole seconds needs the + 1 below while buying is open. With a pause of 30 and 30.5
  // seconds left, 30 - 30 + 1 shows 1, so buying counts down to 1 and not to 0.
  const seconds = Math.trunc(left)
  // Progress covers the whole round and not just the buying time: with 45 of 60 seconds left it is
  // 0.25. An end price of zero or none leaves its text empty.
  return (
    <View testID="bet-round" style={styles.card}>
      <RoundLine
        state={state}
        seconds={state === ROUND_STATE.BUYING ? seconds - pauseSeconds + 1 : seconds}
        progress={1 - seconds / period}
        endPrice={Number(endPrice) ? figure(endPrice, { digits: 2 }) : ''}
        names={data.commodityName}
        minutes={period / 60}
        endTime={endTime}
      />
      {data.list.map((bet) => (
        <OwnBet key={bet.id} bet={bet} isClosed={state === ROUND_STATE.SETTLED} />
      ))}
    </View>
  )
})

const styles = StyleSheet.create({ card: { paddingTop: 6, paddingBottom: 10 } })
