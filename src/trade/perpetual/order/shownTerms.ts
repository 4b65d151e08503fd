import type { TFunction } from 'i18next'
import { isAwaited } from '@/account/session/isAwaited'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { getPerp } from '../getPerp'
import { marginTerms } from '../marginTerms'

/** The leverage and margin type that an order will get, as far as they are known. */
export const shownTerms = (t: TFunction, deal: Deal) =>
  isAwaited(getPerp().hasSettings)
    ? { leverage: '--', marginType: '--' }
    : { leverage: String(deal.leverage), marginType: marginTerms(t, deal.marginType) }
