/*
 * Supplies the add-margin sheet with its limits, texts and a table comparing current figures with
 * estimated ones. Typing updates the amount, which recalculates everything through figuresOf;
 * confirming freezes those figures and passes the typed text to addMargin. The frozen copy takes
 * precedence over live figures until a refusal clears it.
 */
import type { TFunction } from 'i18next'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import { decimalOf, type Figure } from '@/core/numbers/math'
import { account } from '@/models/margin/account'
import type { Position } from '@/models/margin/trades'
import { useTradeMode } from '../../shared/TradeMode'
import { tradeTitle, triggerText } from '../marginTexts'
import { addMargin } from './addMargin'
import { marginEstimates, noEstimates } from './marginEstimates'

const digit = 2
const money = (value: Figure) => figure(value, { digits: digit, missing: 0 })

function figuresOf(t: TFunction, position: Position, amount: string) {
  const { min, max } = position.marginRange
  // The upper end appears as an amount only once the available balance is known. The check below
  // compares with max in either case.
  const most = account.isAvailableKnown ? money(max) : figure(undefined)
  const checkExceeded = (text: string) => decimalOf(text).lt(min) || decimalOf(text).gt(max)
  const estimate = () => (checkExceeded(amount) ? noEstimates : marginEstimates(position, amount))
  // There are three outcomes: a zero amount leaves the estimates undefined, an amount outside the
  // range gives dashes, and a valid one gives calculated figures. The leverage row compares with
  // noEstimates by identity, so that shared object must be returned itself and not a copy.
  const after = decimalOf(amount).isZero() ? undefined : estimate()
  const price = (value: number) => triggerText(value, { digits: position.priceDigit })
  return {
    checkExceeded,
    placeholder: `${money(min)}~${most}`,
    errMsg: t('exceedMaximum', { max: money(max) }),
    balance: t('availableBalance', { value: figure(account.contractMoney, { digits: digit }) }),
    infos: [
      { label: t('margin'), origin: money(position.mgOR), estimate: after?.margin },
      { label: t('tpPrice'), origin: price(position.tpPrice), estimate: after?.tpPrice },
      { label: t('slPrice'), origin: price(position.slPrice), estimate: after?.slPrice },
      {
        label: t('leverage'),
        origin: `${money(position.leverOR)} X`,
        originIsTag: true,
        estimate: after?.leverage,
        estimateIsTag: after !== noEstimates,
      },
      { label: t('fee'), origin: money(0) },
      { label: t('total'), origin: money(amount) },
    ],
  }
}

/** The add-margin sheet of an open isolated position. */
export function useAddMargin(position: Position) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin.addMarginSheet' })
  const { engine, SheetPositionMargin } = useTradeMode()
  const [amount, setAmount] = useState('')
  // After Confirm the position already includes the addition: new estimates would count it twice.
  const [confirmed, setConfirmed] = useState<ReturnType<typeof figuresOf>>()
  const figures = confirmed ?? figuresOf(t, position, amount)
  return {
    ...figures,
    digit,
    pair: tradeTitle(position),
    subTitle: t('subTitle'),
    label: t('label'),
    setVisible: SheetPositionMargin.setAddMarginVisible,
    onChange: setAmount,
    async onConfirm(typed: string, close: () => void) {
      // This has to come before addMargin, which changes the position's margin before it waits for
      // the server.
      setConfirmed(figures)
      // A refusal can come from the local check or from the server. In both cases the position is
      // back at its accepted margin by now, so live figures are correct again. After other results
      // the sheet closes with the frozen ones.
      if ((await addMargin(position, typed, engine, close)) === 'refused') setConfirmed(undefined)
    },
  }
}
