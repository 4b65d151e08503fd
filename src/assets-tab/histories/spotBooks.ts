/*
 * Describes each list of the spot history as an entry in one table: how to request a page, how to
 * turn a record into a row, and which detail the row opens. useSpotHistory picks an entry by name,
 * passes its request to movementPages and uses its lineOf for the rows. Each lineOf spreads the
 * common columns first and then sets its own fields, so the order of the spreads decides which
 * value stays.
 */
import type { TFunction } from 'i18next'
import type { Movement } from '@/account/wallet/answers'
import { type HistoryLine, MONEY_IN, MONEY_OUT, movementColumns } from './HistoryLine'
import { type MovementRequest, recentDays } from './historyPages'
import { transferColumn } from './transferColumn'

type RecordKind = 'wallet' | 'exchange' | 'fiat'

/** One list of the spot history. */
export type SpotBook = {
  request: MovementRequest
  /** The key of the middle column's caption. */
  typeTitle: string
  lineOf: (row: Movement, t: TFunction) => HistoryLine
  /** The kind of detail that a row opens, if it has one. */
  detail?: RecordKind
}

const marginBizType = 45
const fundTypes = { c2c: 5, binary: 7 }
const typeAndId = 'assets.account.actionIdTitle'

export const directionText = ({ type }: Movement, t: TFunction) =>
  type === MONEY_IN || type === MONEY_OUT ? t(`spotHistory.type${type}`) : '--'

/** The servers still call Flarion by its old name. */
const flarionText = (explain = '') =>
  explain === '竞猜滚入奖池 获得奖励币种' ? '获得奖励' : explain.replace(/Binary|Binárias?/, 'Flarion')

/**
 * Only the margin account has its own code. The earn and commission accounts are recognised by the server's
 * text.
 */
function otherAccountKey({ bizType, explain = '' }: Movement) {
  // The code is tested before the text, so a margin transfer is recognised whatever its explain
  // says. "earn" must be a whole word: "Earn Account" matches, "Learning" does not. A record that
  // matches nothing counts as the perpetual account.
  if (bizType === marginBizType) return 'assets.transfer.type1'
  if (/\bearn\b|理[财財]/i.test(explain)) return 'assets.transfer.type4'
  if (/commission|comiss|佣金/i.test(explain)) return 'assets.transfer.type2'
  return 'assets.transfer.type3'
}

const sourceCoin = (row: Movement) => row.srcCurrency || row.currency

/**
 * A money of 0 or none gives way to srcMoney, and the amount is formatted for the source coin:
 * srcMoney 0.5 with BTC and type 200 gives "-0.50000000". The coin shown beside it is the row's
 * currency unless the caller passes another.
 */
const columns = (row: Movement, coin = row.currency) => ({
  ...movementColumns(row, row.money || row.srcMoney, sourceCoin(row)),
  status: row.status,
  coin,
})

const walletBook = (request: MovementRequest): SpotBook => ({
  request,
  typeTitle: typeAndId,
  lineOf: (row, t) => ({ ...columns(row), title: directionText(row, t), subtitle: row.id }),
  detail: 'wallet',
})

export const spotBooks = {
  WALLET_DEPOSIT: walletBook((wallet, paging) => wallet.getSpotWalletDepositHistory(paging)),
  WALLET_WITHDRAW: walletBook((wallet, paging) => wallet.getSpotWalletWithdrawHistory(paging)),
  FIAT: {
    request: (wallet, paging) => wallet.getFiatDepositWithdrawHistory(paging),
    typeTitle: 'assets.account.actionMethodTitle',
    // The second spread replaces the amount that columns formatted for the source coin. With money
    // 99.12345, currency USDT and srcCurrency CNY, the row must read +99.1234 in USDT.
    lineOf: (row, t) => ({
      ...columns(row),
      ...movementColumns(row, row.money, row.currency),
      title: directionText(row, t),
      subtitle: t('spotHistory.bankCard'),
    }),
    detail: 'fiat',
  },
  SPOT: {
    request: (wallet, paging) => wallet.getSpotFundHistory({ ...paging, ...recentDays() }),
    typeTitle: 'assets.account.actionAccountTitle',
    // An assetType without a translation leaves the subtitle empty instead of showing the key.
    lineOf: (row, t) => ({
      ...columns(row),
      title: row.explain,
      subtitle: t(`spotHistory.assetType${row.assetType}`, { defaultValue: '' }),
    }),
  },
  EXCHANGE: {
    async request(wallet, paging) {
      // If this rejects, no request is sent and the page fails.
      await wallet.permissions.transfer.need()
      const { timeGe, timeLe } = recentDays()
      // Returning an empty array makes flatMap drop the coin, so the request names just the codes
      // of the transferable ones, joined by commas.
      const currency = wallet.toCrypto.flatMap((coin) => (coin.transferAble ? coin.code : [])).join()
      return wallet.getExchangeHistory({ ...paging, currency, createTimeGe: timeGe, createTimeLe: timeLe })
    },
    typeTitle: typeAndId,
    lineOf: (row, t) => ({
      ...columns(row, sourceCoin(row)),
      title: directionText(row, t),
      subtitle: row.id,
    }),
    detail: 'exchange',
  },
  TRANSFER: {
    request: (wallet, paging) => wallet.getSpotTransferFundHistory({ ...paging, ...recentDays() }),
    typeTitle: 'assets.account.toFromTitle',
    lineOf: (row, t) => ({ ...columns(row), ...transferColumn(row, t(otherAccountKey(row)), t) }),
  },
  BINARY: {
    // The same wallet method serves C2C; the type in the request separates the two lists.
    request: (wallet, { page }) => wallet.getSpotFundsHistory({ page, type: fundTypes.binary }),
    typeTitle: typeAndId,
    lineOf: (row) => ({
      ...columns(row, sourceCoin(row)),
      title: flarionText(row.explain),
      subtitle: row.id,
    }),
  },
  C2C: {
    request: (wallet, { page }) => wallet.getSpotFundsHistory({ page, type: fundTypes.c2c }),
    typeTitle: typeAndId,
    lineOf: (row) => ({ ...columns(row, sourceCoin(row)), title: row.explain, subtitle: row.id }),
  },
} satisfies Record<string, SpotBook>
