import { type ReactNode, useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useAnimatedSheet } from '@/components/sheets/useAnimatedSheet'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { useSending } from '@/components/useSending'
import { popupWindow } from '../../shared/popupWindow'
import { FooterBar } from '../../shared/sheet/FooterBar'
import { SheetBody } from '../../shared/sheet/SheetBody'
import { SheetButton } from '../../shared/sheet/SheetButton'
import { SheetHeader } from '../../shared/sheet/SheetHeader'

/** What every edit sheet takes from its caller. */
export type EditSheetProps = {
  visible: boolean
  /** The sheet grows beyond it when its content needs more. */
  height: number
  heightWithOpenKeyboard?: number
  pair?: string
  subTitle?: string
  /** Called with false when the sheet has slid out. */
  setVisible: (isVisible: boolean) => void
}

type Props = Pick<EditSheetProps, 'height' | 'heightWithOpenKeyboard' | 'pair' | 'subTitle'> & {
  disabled: boolean
  /** Receives a function that closes the sheet. Confirm ignores presses until the result has settled. */
  onConfirm: (close: () => void) => unknown
  onClosed: () => void
  children: ReactNode
}

export function EditSheetFrame(props: Props) {
  const {
    height,
    heightWithOpenKeyboard = height,
    pair = '',
    subTitle,
    disabled,
    onConfirm,
    onClosed,
  } = props
  const { t } = useTranslation()
  const keyboardHeight = useKeyboardHeight()
  const windowHeight = useWindowDimensions().height
  const [drawnHeight, setDrawnHeight] = useState(height)
  const { AnimatedSheet, slideToggle, ...motion } = useAnimatedSheet({
    visible: true,
    height: drawnHeight,
    handleClose: onClosed,
  })

  const isLeaving = useRef(false)
  const slide = (isOpen: boolean) => {
    isLeaving.current = !isOpen
    slideToggle(isOpen)
  }
  // An answer may come after the sheet has gone. Sliding out again would close the sheet opened since.
  const close = () => {
    if (!isLeaving.current) slide(false)
  }
  useEffect(() => {
    isLeaving.current = false
    return () => {
      isLeaving.current = true
    }
  }, [])
  // While it slides out, the sheet still holds what has just been sent.
  const { isSending, handlePress } = useSending(async () => isLeaving.current || onConfirm(close))

  // The keyboard already shrinks a browser's window.
  const maxHeight = windowHeight - (Platform.OS === 'web' ? 0 : keyboardHeight)
  const size = {
    minHeight: Math.min(keyboardHeight ? heightWithOpenKeyboard : height, maxHeight),
    maxHeight,
  }
  return (
    <AnimatedSheet visible {...motion} slideToggle={slide} keyboardHeight={keyboardHeight}>
      <View
        testID="edit-sheet"
        style={[styles.box, size]}
        onLayout={({ nativeEvent }) => setDrawnHeight(nativeEvent.layout.height)}
      >
        <SheetHeader title={pair} subTitle={subTitle} onClose={close} />
        <SheetBody>{props.children}</SheetBody>
        <FooterBar>
          <SheetButton
            title={t('app.confirm')}
            disabled={disabled}
            isSending={isSending}
            onPress={handlePress}
          />
        </FooterBar>
      </View>
    </AnimatedSheet>
  )
}

const styles = StyleSheet.create({ box: { ...popupWindow.surface, flexShrink: 1 } })
