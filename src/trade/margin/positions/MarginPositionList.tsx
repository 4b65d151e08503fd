import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Store } from '@/core/Store'
import { account } from '@/models/margin/account'
import { TotalsStrip } from '../../shared/cards/TotalsStrip'
import { TradeList } from '../../shared/cards/TradeList'
import { useTradeMode } from '../../shared/TradeMode'
import { usdtText } from '../marginTexts'
import { signedRate, signedUsdt } from '../rowTexts'
import { MarginPositionItem } from './MarginPositionItem'

const usdt = { coin: 'USDT' }

const Totals = observer(() => {
  const { t } = useTranslation()
  const { income, rate, list } = useTradeMode().engine.position
  const total = list.length ? account.total : account.available
  return (
    <TotalsStrip
      pnlLabel={t('tradeSheet.margin.positionPnlLabel', usdt)}
      pnl={signedUsdt(income)}
      rate={signedRate(rate)}
      totalLabel={t('tradeSheet.margin.positionTotalLabel', usdt)}
      total={Store.login ? usdtText(total || 0) : '0'}
    />
  )
})

/** The open positions. The panel keeps them fresh, for their detail page too. */
export const MarginPositionList = observer(() => {
  const { engine, SheetPosition } = useTradeMode()
  return (
    <>
      <TradeList
        store={engine.position}
        Row={MarginPositionItem}
        keyOf={({ uid }) => uid}
        empty="noPosition"
      />
      {SheetPosition.walletFlag.margin && <Totals />}
    </>
  )
})
