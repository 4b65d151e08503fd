/*
 * Draws one public bet as a row of price with outcome icon, direction, odds, amount and shortened
 * player id. The cells are matched to roundColumns by position, so the two must keep the same
 * order.
 */
import { memo } from 'react'
import { TrendIcons } from '@/assets/TrendIcons'
import { CoinLogo } from '@/components/pictures/CoinLogo'
import { SvgXml } from '@/components/pictures/SvgXml'
import { figure } from '@/core/numbers/figure'
import { OPEN } from '@/models/margin/binary/bets'
import type { RoundRecord } from '@/models/margin/binary/RoundRecords'
import { BetRow } from '../rounds/BetRow'
import { SideArrow } from '../rounds/SideArrow'
import { roundColumns } from './roundColumns'

/**
 * Drops one star and the digit after the stars, so "7**89" becomes "7*9". Text that does not fit
 * the pattern passes unchanged.
 */
const shortId = (uid: string | null) => uid?.replace(/^(\d+)\*(\*+)\d(\d+)$/, '$1$2$3')

/** One bet of any player. */
export const PublicBet = memo(({ bet }: { bet: RoundRecord['list'][number] }) => {
  // Zero counts as "lose" unless it is the OPEN value, for which no icon is drawn.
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
