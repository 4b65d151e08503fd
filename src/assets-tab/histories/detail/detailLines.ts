/*
 * Turns a history record into the ordered labels and values of its detail. Lines that several
 * kinds share are built first, and the switch then arranges them with the lines that belong to one
 * kind. The order of the returned array is the order on the screen.
 */
import type { TFunction } from 'i18next'
import type { Movement } from '@/account/wallet/answers'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'
import { timeText } from '../HistoryLine'
import { directionText } from '../spotBooks'

type Line = [label: string, value: string | number | undefined]

/** Every decimal that the record holds. */
const amount = (money: Figure, coin = '') => `${figure(money, { missing: 0 })} ${coin}`

/** The labels and values of a record's detail; none for a kind that has no detail. */
export function detailLines(kind: string | undefined, record: Movement, t: TFunction): Line[] {
  // A status without a translation reads "--" instead of its key; -1 looks up
  // "spotHistory.status-1".
  const status: Line = [t('spotHistory.13'), t(`spotHistory.status${record.status}`, { defaultValue: '--' })]
  const id: Line = [t('spotHistory.14'), record.id]
  const note: Line = [t('spotHistory.20'), record.userRemark || '-']
  const time: Line = [t('spotHistory.12'), timeText(record.handleTime)]
  // Built from the source fields, which suits wallet and fiat records. The exchange case states
  // its amount from money and currency instead.
  const funds: Line[] = [
    [t('spotHistory.9'), record.srcCurrency],
    [t('spotHistory.10'), directionText(record, t)],
    [t('spotHistory.11'), amount(record.srcMoney, record.srcCurrency)],
  ]
  switch (kind) {
    case 'wallet':
      // An empty text counts as missing here, as || is used. payOrder wins over txid, so a record
      // with only the txid "ab12" shows that.
      return [
        ...funds,
        time,
        status,
        id,
        [t('spotHistory.15'), record.chain || '-'],
        [t('spotHistory.16'), record.payOrder || record.txid || '-'],
        note,
        [t('spotHistory.21'), record.bankCard || '-'],
      ]
    case 'exchange':
      return [
        [t('spotHistory.9'), record.currency],
        [t('spotHistory.10'), record.explain],
        [t('spotHistory.17'), record.address],
        [t('spotHistory.18'), amount(record.money, record.currency)],
        status,
        [t('spotHistory.19'), timeText(record.createTime)],
        id,
        note,
      ]
    case 'fiat':
      return [...funds, [t('spotHistory.paymentMethod'), t('spotHistory.bankCard')], time, status, id]
    default:
      return []
  }
}
