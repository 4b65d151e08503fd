/*
 * Keeps the chosen tab and wallet direction, and derives from them the book that is shown. The
 * book's request feeds useHistory, and its caption, row text and detail kind go to the view.
 * Deposits and withdrawals are two books under one tab, so each keeps its own pages.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Movement } from '@/account/wallet/answers'
import { Lang } from '@/core/language/Lang'
import { navigator } from '@/navigation/route/navigator'
import { isShortList, movementPages } from './historyPages'
import { type SpotBook, spotBooks } from './spotBooks'
import { useHistory } from './useHistory'

/** Other screens open a tab by its index here. */
const tabs = [
  { name: 'WALLET', label: 'spotHistory.2' },
  { name: 'FIAT', label: 'spotHistory.3' },
  { name: 'SPOT', label: 'spotHistory.4' },
  { name: 'EXCHANGE', label: 'spotHistory.5' },
  { name: 'TRANSFER', label: 'spotHistory.6' },
  { name: 'BINARY', label: 'spotHistory.binary' },
  { name: 'C2C', label: 'spotHistory.c2c' },
] as const

export type WalletType = 'DEPOSIT' | 'WITHDRAW'

/** The tabs of the spot history and the visible list. Call it from an observer. */
export function useSpotHistory(firstTab = 0) {
  const { t } = useTranslation()
  const [chosen, setPageType] = useState(firstTab)
  const [walletType, setWalletType] = useState<WalletType>('DEPOSIT')

  // C2C stands last, so leaving it out shifts no other index. This lets pageType count in tabs
  // while the labels come from the offered ones.
  const offered = tabs.filter(({ name }) => name !== 'C2C' || Lang.language === 'zh-CN')
  // An index that is not offered, such as 6 outside zh-CN, falls back to the wallet tab.
  const tab = offered[chosen] ?? tabs[0]
  const bookName = tab.name === 'WALLET' ? (`WALLET_${walletType}` as const) : tab.name
  const { request, typeTitle, lineOf, detail }: SpotBook = spotBooks[bookName]
  // The options are built at every render, but useHistory uses them only when this name has no
  // list yet.
  const list = useHistory(bookName, movementPages(request, isShortList))

  return {
    labels: offered.map(({ label }) => t(label)),
    pageType: tabs.indexOf(tab),
    setPageType,
    /** Only on the wallet tab. */
    walletType: tab.name === 'WALLET' ? walletType : undefined,
    setWalletType,
    typeTitle: t(typeTitle),
    bookName,
    list,
    lineOf: (row: Movement) => lineOf(row, t),
    handleItemClick:
      detail && ((data: Movement) => navigator.navigate('historyDetail', { data, type: detail })),
  }
}
