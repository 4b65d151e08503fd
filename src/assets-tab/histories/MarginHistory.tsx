/*
 * Shows three kinds of margin account movements under tabs, one kind at a time. The selected tab
 * chooses the wallet request, the heading of the middle column and the way a row becomes a
 * `HistoryLine`. `useHistory` supplies the list, and `ContentBody` draws it through `lineOf`.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import type { Movement } from '@/account/wallet/answers'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { AccountTabs } from '../AccountTabs'
import { assetStyles } from '../assetStyles'
import { ContentBody } from './detail/ContentBody'
import { ContentHead } from './detail/ContentHead'
import { type HistoryLine, movementColumns } from './HistoryLine'
import { type MovementRequest, movementPages, recentDays } from './historyPages'
import { transferColumn } from './transferColumn'
import { useHistory } from './useHistory'

/**
 * Each number is a tab's position as well as an index into `requests`, so the tab labels, these
 * values and that array must keep one order.
 */
const _TYPE = { TRANSFER: 0, MARGIN: 1, BONUS: 2 }

/** In the order of `_TYPE`. */
const requests = [
  'getContractFundTransferHistory',
  'getContractFundHistory',
  'getContractFundBonusHistory',
] as const

/** The movements of the margin account in the last 90 days. */
export function MarginHistory() {
  const { t } = useTranslation()
  const [pageType, setPageType] = useState(_TYPE.TRANSFER)
  const isTransfer = pageType === _TYPE.TRANSFER

  // `recentDays()` is evaluated for each request, not once when the screen opens.
  const request: MovementRequest = (wallet, paging) =>
    wallet[requests[pageType]!]({ ...paging, ...recentDays() })
  const list = useHistory(String(pageType), movementPages(request))

  const lineOf = (row: Movement): HistoryLine => {
    // `||` also passes over an empty `srcCurrency`. The chosen coin sets the amount's decimals and
    // is the one shown beside it.
    const coin = row.srcCurrency || row.currency
    const type = isTransfer
      ? transferColumn(row, t('assets.transfer.type1'), t)
      : { title: row.explain, subtitle: row.id }
    return { ...movementColumns(row, row.money, coin), ...type, coin }
  }

  return (
    <View style={assetStyles.page}>
      <MyTitleBar title={t('marginHistory.1')} />
      <AccountTabs
        labels={[t('marginHistory.2'), t('marginHistory.3'), t('marginHistory.4')]}
        selected={pageType}
        onChange={setPageType}
      />
      <ContentHead
        typeTitle={isTransfer ? t('assets.account.toFromTitle') : t('assets.account.actionIdTitle')}
      />
      <ContentBody key={pageType} list={list} lineOf={lineOf} />
    </View>
  )
}
