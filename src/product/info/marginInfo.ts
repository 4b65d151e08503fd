/*
 * Turns a margin ticket into the lines of its info tab: limits, hours, leverage and fees, followed
 * by the catalogue's sections. catalogueInfo works out the keys under which the texts are found,
 * and the choices here depend on which of them exist.
 */
import { displayName } from '@/core/language/displayName'
import { figure } from '@/core/numbers/figure'
import { decimalOf } from '@/core/numbers/math'
import type { Modal } from '@/models/margin/ticket/Modal'
import { catalogueInfo } from './catalogueInfo'
import type { InfoLine, Texts } from './InfoLine'

type Ticket = Pick<
  Modal,
  'code' | 'config' | 'marginMin' | 'marginMax' | 'leverMin' | 'leverMax' | 'chargeRate'
>

/** The terms of a margin product, and what the catalogue knows of it. */
export function marginInfo(ticket: Ticket, isCoin: boolean, texts: Texts): InfoLine[] {
  const { t, has, text } = texts
  const label = (name: string) => t(`productInfoKey.${name}`)
  const row = (name: string, value: string) => ({ title: label(name), value })
  const { key, letters, hasOwnTexts, tradeHours, sections } = catalogueInfo(ticket.code, 'about', texts)
  // A future such as NQ2309 without an overnight note of its own takes the one under NQ.
  const night = has(`${key}.overnight`) ? key : letters
  // A coin without its own texts gets the general note with the general clearing time. Note and
  // time come from the same place, so they can't disagree.
  const overnight =
    hasOwnTexts || !isCoin
      ? text(`${night}.overnight`, { clearTime: text(`${night}.clearTime`) })
      : text('futureOvernight', { clearTime: text('clearTime') })
  // The ticket's own lower bound moves with the step of its slider.
  const leverMin = ticket.config.leverList?.[0] ?? ticket.leverMin

  // Half the charge rate ends the fee formula, so 0.001 is written as 0.0005. Dividing as a
  // decimal avoids binary rounding in the shown figure.
  const lines: InfoLine[] = [
    row('name', displayName(ticket.config.name)),
    row('minMargin', `${ticket.marginMin} USDT`),
    row('maxMargin', `${figure(ticket.marginMax)} USDT`),
    row('tradeHours', tradeHours),
    row('leverage', `${leverMin}X ~ ${ticket.leverMax}X`),
    row('positionTime', label('permanent')),
    { paragraph: overnight },
    { heading: label('fee') },
    row('overnightFee', label('overnightFeeFormula')),
    row('transactionFee', label('transactionFeeFormula') + decimalOf(ticket.chargeRate).div(2).toFixed()),
  ]
  // Texts of its own put the product's key in front; otherwise the general text is used.
  if (isCoin) lines.push(row('deferredFeeCharged', text(`${hasOwnTexts ? `${key}.` : ''}deferredFeeCharged`)))
  return [...lines, ...sections]
}
