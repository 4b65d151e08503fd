import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ColorTheme } from '@/components/ColorTheme'
import { Tag } from './Tag'

/** "Buy" or "Sell", or another word for the side, on the side's colour. */
export const SideTag = observer(({ isBuy, text }: { isBuy: boolean; text?: string }) => {
  const { t } = useTranslation()
  return (
    <Tag
      text={text ?? t(isBuy ? 'tradeSheet.btn.buy' : 'tradeSheet.btn.sell')}
      color={isBuy ? ColorTheme.getTradeSheetBgUpColor() : ColorTheme.getTradeSheetBgDownColor()}
    />
  )
})
