import type { TFunction } from 'i18next'
import type { Movement } from '@/account/wallet/answers'
import { MONEY_IN, MONEY_OUT } from './HistoryLine'

/** The two accounts of a transfer. Money in names the spot account first, money out the other one. */
export function transferColumn({ type }: Movement, otherAccount: string, t: TFunction) {
  const spot = t('assets.transfer.type0')
  if (type === MONEY_IN) return { title: spot, subtitle: otherAccount }
  if (type === MONEY_OUT) return { title: otherAccount, subtitle: spot }
  return { title: t('spotHistory.7'), subtitle: t('spotHistory.7') }
}
