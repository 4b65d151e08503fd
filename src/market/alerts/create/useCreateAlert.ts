/*
 * Keeps the state of a new alert from the choice of a coin to the sending, and returns it with the
 * handlers that move it on. Choosing a coin sets the chart of its kind's panel, and closing the
 * sheet unsets it and clears the form. Sending does not wait for the answer.
 */
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { Storage } from '@/core/Storage'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { changeAlerts } from '../changeAlerts'
import type { AlertCoin } from './alertCoins'
import { alertPrice } from './alertPrice'

type Form = { price: string; type: number; frequency: string }
type OptionSheet = 'type' | 'frequency'

const emptyForm: Form = { price: '', type: 1, frequency: 'once' }

/**
 * The flow for a new alert: the coin picker, then the form sheet. The sockets pass quotes to the alert page
 * only while the multi-page flag is on.
 */
export function useCreateAlert() {
  const { t } = useTranslation()
  const [selectCoinVisible, setSelectCoinVisible] = useState(false)
  /** The sheet is open while a coin is set. */
  const [coin, setCoin] = useState<AlertCoin>()
  const [form, setForm] = useState(emptyForm)
  const [optionSheet, setOptionSheet] = useState<OptionSheet>()
  const [isClosing, setIsClosing] = useState(false)
  // The button can still be pressed while the sheet slides out.
  const isSent = useRef(false)
  // Merges into the latest state, so two changes before a render do not overwrite each other.
  const change = (fields: Partial<Form>) => setForm((before) => ({ ...before, ...fields }))

  return {
    selectCoinVisible,
    coin,
    form,
    optionSheet,
    isClosing,
    handleOpeningSelectCoin() {
      // A coin chosen during the slide-out would be cleared by the close that follows.
      if (isSent.current) return
      Storage.setIsInMultiPage(false)
      setSelectCoinVisible(true)
    },
    handleClosingSelectCoin() {
      Storage.setIsInMultiPage(true)
      setSelectCoinVisible(false)
    },
    handleSelectingCoin(chosen: AlertCoin) {
      // Both coins usually share one panel, so unsetting after setting would drop the new chart.
      coin?.kind.panel.unsetChart()
      chosen.kind.panel.setChart(chosen.chart)
      setCoin(chosen)
    },
    handlePriceChange: (typed: string) => change({ price: alertPrice(typed) }),
    handleTypeChange: (type: number) => change({ type }),
    handleFrequencyChange: (frequency: string) => change({ frequency }),
    handleOpeningOptions(sheet: OptionSheet) {
      Keyboard.dismiss()
      setOptionSheet(sheet)
    },
    handleClosingOptions: () => setOptionSheet(undefined),
    handleCreateAlertSubmit() {
      if (!coin || isSent.current) return
      if (!form.price) return toastMsgShow(t('alert.emptyPrice'))
      // A ref changes at once, so a second press before the next render is already stopped above.
      isSent.current = true
      setIsClosing(true)
      Keyboard.dismiss()
      const { price, type: model, frequency: rate } = form
      // The request uses the values read above, so the reset on closing cannot change it.
      changeAlerts((user) =>
        user.addAlert({ isOpen: true, model, type: coin.kind.type, rate, price, symbol: coin.id }),
      )
    },
    handleClosingCreateSheet() {
      coin?.kind.panel.unsetChart()
      Storage.setIsInMultiPage(false)
      // Allows the next form to be sent, even if the last request is still unanswered.
      isSent.current = false
      setIsClosing(false)
      setCoin(undefined)
      setForm(emptyForm)
    },
  }
}

export type AlertCreation = ReturnType<typeof useCreateAlert>
