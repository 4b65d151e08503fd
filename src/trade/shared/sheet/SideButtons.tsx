/*
 * Draws the pair of side buttons from one boolean, where true stands for buy, and hands the
 * pressed side back through `onPress`. Both buttons follow the shared `sending` guard, but only
 * the chosen one shows the loading state.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ColorTheme } from '@/components/ColorTheme'
import type { OneAtATime } from '@/core/timing/OneAtATime'
import { SheetButton } from './SheetButton'

type Props = {
  isBuy: boolean
  sending: OneAtATime
  /**
   * Also called for the side that is already chosen, so the caller decides what such a press
   * means.
   */
  onPress: (isBuy: boolean) => void
}

/** Buy and Sell; the chosen side is filled. Both ignore presses while an order is being sent. */
export const SideButtons = observer(({ isBuy, sending, onPress }: Props) => {
  const { t } = useTranslation()
  return [true, false].map((side) => (
    <SheetButton
      key={String(side)}
      title={t(side ? 'tradeSheet.btn.buy' : 'tradeSheet.btn.sell')}
      color={side ? ColorTheme.getBgUpColor() : ColorTheme.getBgDownColor()}
      isChosen={side === isBuy}
      isOutlined={side !== isBuy}
      isSending={sending.isBusy && side === isBuy}
      isAwaiting={sending.isAwaiting}
      onPress={() => sending.isBusy || onPress(side)}
    />
  ))
})
