import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ColorTheme } from '@/components/ColorTheme'
import { SheetButton } from './SheetButton'

type Props = {
  isBuy: boolean
  isSending?: boolean
  onPress: (isBuy: boolean) => void
}

/** Buy and Sell; the chosen side is filled. Both ignore presses while an order is being sent. */
export const SideButtons = observer(({ isBuy, isSending = false, onPress }: Props) => {
  const { t } = useTranslation()
  return [true, false].map((side) => (
    <SheetButton
      key={String(side)}
      title={t(side ? 'tradeSheet.btn.buy' : 'tradeSheet.btn.sell')}
      color={side ? ColorTheme.getBgUpColor() : ColorTheme.getBgDownColor()}
      isChosen={side === isBuy}
      isOutlined={side !== isBuy}
      isSending={isSending && side === isBuy}
      onPress={() => isSending || onPress(side)}
    />
  ))
})
