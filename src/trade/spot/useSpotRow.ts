import { useTranslation } from 'react-i18next'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { useRowFocus } from '../shared/cards/useRowFocus'
import { SheetPosition } from '../sheet/stores/SheetPosition'

/** A row's highlight, and the handler that opens its pair's page. Without a pair it shows a toast. */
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
