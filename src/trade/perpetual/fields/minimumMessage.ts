/*
 * Words the message that names the smallest order amount and its coin, BTC for BTC/USDT.
 */
import type { TFunction } from 'i18next'
import { getFullNum } from '@/core/numbers/format'
import type { Deal } from '@/models/perpetual/deal/Deal'

export const minimumMessage = (deal: Deal, t: TFunction): string =>
  t('tradeSheet.perpetual.tips.minAmount', {
    min: getFullNum(deal.rangeAmount.min),
    crypto: deal.aliasPair.split('/')[0],
  })
