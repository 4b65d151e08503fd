import { useTranslation } from 'react-i18next'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { useRowFocus } from '../shared/cards/useRowFocus'
import { SheetPosition } from '../sheet/stores/SheetPosition'

/** A row's highlight, and its way to the page of its pair. A row without a pair says so. */
export function useSpotRow(record: object, itemKey: string, code?: string) {
  const { t } = useTranslation()
  const { isFocus, handleChart } = useRowFocus('spot', itemKey, code ?? '')
  return {
    isFocus,
    handleChart() {
      if (!code) return toastMsgShow(t('tradeSheet.spot.noChart'))
      SheetPosition.setPositionPopUpOrder(record)
      handleChart()
    },
  }
}
