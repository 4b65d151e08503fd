/*
 * Keeps which history is shown and prepares the toggle's props. A press sets the selection, from
 * which both show flags follow, so they are never true together.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ASSETS_EARN_TRANSACTION_HISTORY_TYPE, type HistoryPage, transactionHistoryList } from '../Assets'

const { TRANSACTION, HISTORY } = ASSETS_EARN_TRANSACTION_HISTORY_TYPE

export function useAssetsEarnHistory(type: HistoryPage = TRANSACTION) {
  const { t } = useTranslation()
  // The argument is the starting value only; changing it later does not move the selection.
  const [selected, setSelected] = useState(type)
  return {
    title: t('assets.earn.history.title'),
    showTransaction: selected === TRANSACTION,
    showHistory: selected === HISTORY,
    toggleButtonGroupProps: {
      toggleButtons: transactionHistoryList.map(({ index, localizationKey }) => ({
        index,
        title: t(localizationKey),
      })),
      selectedToggleButton: selected,
      setSelectedToggleButton: (page: HistoryPage) => setSelected(page),
    },
  }
}
