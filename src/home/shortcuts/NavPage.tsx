/*
 * Holds the page of all shortcuts together with the two sheets that some of them open. Whether a
 * sheet is shown is state of this page: the grid gets the setters to open them, and each sheet's
 * onClose sets its own back to false.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { UsdtWithdrawSheet } from '../header/UsdtWithdrawSheet'
import { TitledPage } from '../TitledPage'
import { HistoryTypeSheet } from './HistoryTypeSheet'
import { NavShortcutGrid } from './NavShortcutGrid'

export function NavPage() {
  const { t } = useTranslation()
  const [isWithdrawShown, setShowWithdrawSheet] = useState(false)
  const [isHistoryShown, setShowHistorySheet] = useState(false)
  return (
    <TitledPage title={t('home.button.title')}>
      <NavShortcutGrid setShow={{ setShowWithdrawSheet, setShowHistorySheet }} />
      <UsdtWithdrawSheet visible={isWithdrawShown} onClose={() => setShowWithdrawSheet(false)} />
      <HistoryTypeSheet visible={isHistoryShown} onClose={() => setShowHistorySheet(false)} coin="USDT" />
    </TitledPage>
  )
}
