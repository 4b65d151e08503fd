/*
 * Supplies the amount panel of a bet with its state and handlers. The stake itself lives in
 * SheetOptions, and typed text, the slider and a newly known balance all write it there; only the
 * raw text of the field is local. Amount entry and digit choice exclude each other: focusing the
 * field turns digits off, and opening the digits blurs the field and hides the keypad.
 */
import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import type { Field } from '@/components/inputs/TextInput'
import { figure } from '@/core/numbers/figure'
import { typedDecimal } from '@/core/numbers/typedDecimal'
import { Store } from '@/core/Store'
import { account } from '@/models/margin/account'
import type { Issues } from '@/models/margin/binary/Issues'
import { Panel } from '../../sheet/panels/Panel'
import { DIGITS, SheetOptions } from '../SheetOptions'

/** The only product that takes bets on the last digit. */
const digitProduct = 'BTCUSDT'

export function useMain(tracker: Issues) {
  const { t } = useTranslation()
  const amountEl = useRef<Field>(null)
  const [fundsVisible, setFundsVisible] = useState(false)
  /** Stakes are whole, but without its point "10,00" would be typed as 1000. */
  const [typed, setTyped] = useState('')
  const stake = String(SheetOptions.tradeAmount)
  const isSupportMantissa = tracker.detail.code === digitProduct
  // Logged out, there is no balance to wait for, so it counts as known. Logged in, it is known
  // once spotMoney is no longer undefined, and zero counts too.
  const isBalanceKnown = !Store.login || account.spotMoney !== undefined

  // Runs before the first frame, so that a press never sees another product's digits.
  useLayoutEffect(() => {
    SheetOptions.setDigitsType(tracker.detail.code === digitProduct ? DIGITS.ALL : DIGITS.NONE)
    // Also runs on a change of product, so digit mode doesn't carry over to the next one.
    return () => SheetOptions.setDigitEnabled(false)
  }, [tracker])

  // Caps at the top of the slider and checks nothing else: with a max of 500, 900 becomes 500,
  // while 20 and the empty text pass unchanged.
  const takeStake = (wanted: number | string) => {
    const { max } = tracker.sliderRange
    SheetOptions.setTradeAmount(Number(wanted) > max ? max : wanted)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only when the panel comes up, and when the balance is told.
  useLayoutEffect(() => takeStake(Number(SheetOptions.tradeAmount)), [isBalanceKnown])

  useEffect(() => {
    const shown = Keyboard.addListener('keyboardDidShow', () => Panel.setShouldAutoFocus(false))
    return () => shown.remove()
  }, [])

  return {
    amountEl,
    amount: typed === `${stake}.` ? typed : stake,
    sliderRange: tracker.sliderRange,
    isBalanceKnown,
    rateText: figure(SheetOptions.rate, { digits: 3, round: 'ROUND', trim: true }),
    payoutText: `$${SheetOptions.incomeTotal}`,
    isSupportMantissa,
    isMantissa: isSupportMantissa && SheetOptions.digitEnabled,
    balanceLabel: t('tradeSheet.binary.avaliableMarginLabel', { unitType: tracker.config?.currency }),
    balance: figure(account.spotMoney, { digits: account.usdtScale }),
    fundsVisible,
    handleAmountChange(text: string) {
      const whole = typedDecimal(text, 0, { secondPoint: 'drop', trimZeros: true }) ?? ''
      // When the cleaned text is "10.", the stake becomes 10 and the point survives only here, so
      // the field can still show it. For other text the field shows the stake.
      setTyped(whole)
      takeStake(whole.replace('.', ''))
    },
    handleAmountInputFocus() {
      // A focus in digit mode only leaves that mode; the keypad flags stay as they are.
      if (SheetOptions.digitEnabled) return SheetOptions.setDigitEnabled(false)
      Panel.setKeypadIsVisible(true)
      Panel.setShouldAutoFocus(true)
    },
    handleAmountInputBlur: () => setTyped(''),
    handleMantissaOpen() {
      amountEl.current?.blur()
      Panel.setKeypadIsVisible(false)
      SheetOptions.setDigitEnabled(true)
    },
    handleSliderChange: SheetOptions.setTradeAmount,
    handleBalance: () => setFundsVisible(true),
    handleFundsSheetClose: () => setFundsVisible(false),
  }
}
