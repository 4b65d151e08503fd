import i18next from 'i18next'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { acts, tellAct } from '@/core/toasts/tellAct'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Position } from '@/models/margin/trades'
import { sendChange } from './sendChange'

/** Adds an amount to the position's last accepted margin. */
export async function addMargin(position: Position, amount: Figure, engine: MarginEngine, close: () => void) {
  const { mgOR, marginMax } = position
  // The request carries only the size of the change: a margin capped below the current one would be sent as
  // an addition.
  if (!decimalOf(amount).gt(0) || marginMax <= mgOR) {
    toastMsgShow(i18next.t('tradeSheet.contract.marginCannotReduce'))
    return 'refused'
  }
  position.setMargin(decimalOf(amount).plus(mgOR))
  const onRefused = () => tellAct(acts.margin, i18next.t('tradeSheet.contract.ChangeFail'))
  return sendChange(position, 'margin', { engine, close, onRefused })
}
