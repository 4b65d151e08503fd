/*
 * Finds the ticket of the product on the margin chart in the current mode's engine, and lists its
 * terms.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { useCatalogue } from '@/components/useCatalogue'
import { useTradeMode } from '@/trade/shared/TradeMode'
import { InfoList } from './InfoList'
import { marginInfo } from './marginInfo'

export const ProductInfoTab = observer(() => {
  const { t } = useTranslation()
  const catalogue = useCatalogue('productInfo')
  const { engine, MarginPanel } = useTradeMode()
  const ticket = engine.trade.store[MarginPanel.chart ?? '']
  if (!ticket) return null
  // A code that the engine's totals don't have counts as no coin, which leaves out the deferred
  // fee.
  const isCoin = !!engine.total[ticket.config.code ?? '']?.DC
  return <InfoList lines={marginInfo(ticket, isCoin, { t, ...catalogue })} />
})
