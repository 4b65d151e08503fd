/*
 * Lists the futures account's transactions, fetched page by page, as history rows that cannot be
 * pressed. `pages` tells the paged list how to fetch and how to tell rows apart, and `lineOf`
 * turns each transaction into the columns to show.
 */
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { usePagedList } from '@/components/lists/usePagedList'
import { Core } from '@/core/Core'
import type { PagedListOptions } from '@/core/lists/PagedList'
import { api } from '@/core/net/api/api'
import type { Transaction } from '@/core/net/api/perpetualAnswers'
import { figure } from '@/core/numbers/figure'
import { assetStyles } from '../assetStyles'
import { ContentBody } from './detail/ContentBody'
import { ContentHead } from './detail/ContentHead'
import type { HistoryLine } from './HistoryLine'
import { isShortList } from './historyPages'

/**
 * Defined outside the component, so every render hands `usePagedList` the same object.
 */
const pages: PagedListOptions<Transaction> = {
  async fetchPage(page) {
    const { data } = await api.perpetual.usd.fetchTransaction({ page, isQuiet: true })
    return { rows: data.pageData, isLast: isShortList(page, data.pageData) }
  },
  // The fee and the result of one trade may share its id. Without ids, funding of several contracts falls due at once.
  keyOf: ({ id, type, symbol, amount, time }) => [id, type, symbol, amount, time].join(),
}

/** The cash flow of the futures account in the last 90 days. */
export function PerpetualHistory() {
  const { t } = useTranslation()
  const list = usePagedList(pages)
  const { perpetual } = Core.Launcher

  // A type without a translation shows its own code as the title, and a symbol not found in `deal`
  // leaves the subtitle empty. The lookup needs the symbol in capitals. The sign of `amount` sets
  // the colour, so zero has no direction.
  const lineOf = ({ time, type, symbol, amount, currency }: Transaction): HistoryLine => ({
    time,
    title: t(`perpetual.cashFlow.tab1.fundType.${type}`, { defaultValue: type }),
    subtitle: perpetual.deal[symbol.toUpperCase()]?.aliasPair,
    amount: figure(amount, { digits: perpetual.precisionAssetsHistory, commas: false, missing: 0 }),
    direction: Number(amount),
    coin: currency,
  })

  return (
    <View style={assetStyles.page}>
      <MyTitleBar title={t('perpetual.cashFlow.title')} />
      <ContentHead typeTitle={t('assets.account.purposeContractTitle')} />
      <ContentBody list={list} lineOf={lineOf} />
    </View>
  )
}
