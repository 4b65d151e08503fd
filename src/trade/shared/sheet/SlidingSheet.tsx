import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { doubleTapTime } from '@/components/press/useFirstMoment'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { popupWindow } from '../popupWindow'
import { useTradeMode } from '../TradeMode'
import { slideInTime, useSlidingSheet } from './useSlidingSheet'

type Props = {
  height: number
  /** `height` is the minimum: the sheet grows with its content. */
  grows?: boolean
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

function Shown({ height, grows = false, children }: Props) {
  const { slide, hasArrived, isLeaving, handleLayout } = useSlidingSheet(useTradeMode().Panel, height)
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
        <DoubleTapShield isOff={!hasArrived} />
        {/* The buttons at its foot come up last. */}
        <View style={styles.foot}>
          <DoubleTapShield isOff={!hasArrived} time={slideInTime + doubleTapTime} />
        </View>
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
  foot: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    height: popupWindow.tabButtonHeight,
    pointerEvents: 'box-none',
  },
  sheet: { ...popupWindow.surface, overflow: 'hidden' },
})
