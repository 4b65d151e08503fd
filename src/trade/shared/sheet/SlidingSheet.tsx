import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { closedLayers } from '@/components/press/closedLayers'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { popupWindow } from '../popupWindow'
import { useTradeMode } from '../TradeMode'
import { useSlidingSheet } from './useSlidingSheet'

type Props = {
  height: number
  /** `height` is the minimum: the sheet grows with its content. */
  grows?: boolean
  /** Which of its pages the sheet shows. */
  page?: string
  children: ReactNode
}

/** Lifts the sheet over the keyboard. Only iOS needs it: elsewhere the app's root makes space. */
const KeyboardSpacer = observer(() => {
  const { SheetPosition } = useTradeMode()
  const keyboard = useKeyboardHeight()
  useEffect(() => {
    SheetPosition.setKeyboardHeight(keyboard)
    SheetPosition.setIsKeyBoardShow(keyboard > 0)
    return () => SheetPosition.setIsKeyBoardShow(false)
  }, [SheetPosition, keyboard])
  return <View style={{ height: SheetPosition.isKeyBoardShow ? SheetPosition.keyboardHeight : 0 }} />
})

function Shown({ height, grows = false, page, children }: Props) {
  const { slide, isLeaving, handleLayout } = useSlidingSheet(useTradeMode().Panel, height)
  useEffect(() => (isLeaving ? undefined : closedLayers.add), [isLeaving])
  return (
    <View style={styles.window}>
      <Animated.View
        testID="trade-sheet"
        style={[styles.sheet, slide]}
        pointerEvents={isLeaving ? 'box-only' : 'auto'}
        onLayout={handleLayout}
      >
        <View style={grows ? { minHeight: height } : { height }}>{children}</View>
        {Platform.OS === 'ios' && <KeyboardSpacer />}
        <DoubleTapShield renewOn={`${page} ${isLeaving}`} />
      </Animated.View>
    </View>
  )
}

/** The frame of the order sheets and of the positions sheet. It is drawn while its trade panel is visible. */
export const SlidingSheet = observer((props: Props) =>
  useTradeMode().Panel.visible ? <Shown {...props} /> : null,
)

const styles = StyleSheet.create({
  window: { overflow: 'hidden' },
  sheet: { ...popupWindow.surface, overflow: 'hidden' },
})
