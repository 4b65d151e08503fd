/*
 * Lists the open price, the mark price, the amount still free to close and the profit with its
 * rate. The prices come from the deal, while the free amount and the profit start from the record
 * that listedPosition finds for it. As an observer it redraws when the observable values it reads
 * change.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { exactProduct } from '@/core/numbers/exact'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { DetailRow } from '../../shared/DetailRow'
import { profitColor } from '../../shared/profitColor'
import { getPerp } from '../getPerp'
import { listedPosition } from '../positions/listedPosition'

/** The profit is that of the whole position at the mark price, whatever part of it is to be closed. */
export const CloseFigures = observer(({ deal }: { deal: Deal }) => {
  const { t } = useTranslation()
  // Once the position has left the list there is no record: live is then undefined, and the free
  // amount is computed from NaN, so figure has to cope with both.
  const record = listedPosition(deal)
  const live = record && getPerp().position.parseData(record)
  // What a waiting order already closes can't be closed again.
  const free = exactProduct(Number(record?.availPosition), deal.contractFactorNum)
  // A pair such as "BTC/USDT" gives crypto "BTC" and currency "USDT". Labels name the currency
  // unless told otherwise, which only the available amount does.
  const [crypto, currency] = deal.aliasPair.split('/')
  const label = (key: string, coin = currency) => t(`tradeSheet.perpetual.closePosition${key}`, { coin })
  // Only the profit asks for a sign. The row joins both texts, so "+12.50" and "3.10" would read
  // "+12.50(3.10%)".
  const profit = figure(live?.profitLoss, { digits: deal.precisionDealDetailCloseProfitLoss, signed: true })
  const rate = figure(live?.retrunOnEquity, { digits: deal.precisionDealDetailPositionRetrunOnEquity })
  return (
    <View style={styles.rows}>
      <DetailRow
        label={label('OpenPrice')}
        value={figure(deal.position.avgCostPrice, { digits: deal.precisionDealDetailCloseOpenPrice })}
      />
      <DetailRow
        label={label('MarkPrice')}
        value={figure(deal.flagPriceNum || undefined, { digits: deal.precisionDealDetailCloseFlagPrice })}
      />
      <DetailRow
        label={label('Available', crypto)}
        value={figure(free, { digits: deal.precisionDealDetailCloseOrderAmount })}
      />
      <DetailRow label={label('PNL')} value={`${profit}(${rate}%)`} color={profitColor(live?.profitLoss)} />
    </View>
  )
})

const styles = StyleSheet.create({
  rows: { marginTop: 8, paddingTop: 8, borderTopWidth: 1, borderTopColor: appTheme.colors.grey4 },
})
