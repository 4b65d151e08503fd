import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ColorTheme } from '@/components/ColorTheme'
import { OrderFooter } from '../../shared/sheet/OrderFooter'
import { SheetButton } from '../../shared/sheet/SheetButton'
import { DOWN, UP } from '../SheetOptions'
import { useFooter } from './useFooter'

/** Up and Down; the chosen side is filled. */
export const BinaryTradeFooter = observer(() => {
  const { t } = useTranslation()
  const footer = useFooter()
  return (
    <OrderFooter kind="binary" onPositions={footer.handlePositionClick} side={footer.side}>
      {[UP, DOWN].map((side) => (
        <SheetButton
          key={side}
          title={t(side === UP ? 'tradeSheet.btn.up' : 'tradeSheet.btn.down')}
          icon={side === UP ? 'fa-solid fa-up' : 'fa-solid fa-down'}
          color={side === UP ? ColorTheme.getBgUpColor() : ColorTheme.getBgDownColor()}
          isChosen={side === footer.side}
          isOutlined={side !== footer.side}
          isSending={footer.isSending && side === footer.side}
          onPress={() => footer.handleSidePress(side)}
        />
      ))}
    </OrderFooter>
  )
})
