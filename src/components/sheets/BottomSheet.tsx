import {
  cloneElement,
  isValidElement,
  type ReactElement,
  type RefObject,
  useCallback,
  useEffect,
  useRef,
} from 'react'
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { closedLayers } from '../press/closedLayers'
import { DoubleTapShield } from '../press/DoubleTapShield'
import { Pressable } from '../press/Pressable'
import { PressStop } from '../press/PressStop'
import { useLatest } from '../useLatest'
import { useLayer } from '../useLayer'
import { useScreenFocus } from '../useScreenFocus'
import { closeWith } from './handleBottomSheetClose'
import { type SheetTitle, TitleBar } from './TitleBar'
import { useAnimated } from './useAnimated'
import { useDragDown } from './useDragDown'
import { ViewSheet } from './ViewSheet'

type Props = {
  title?: SheetTitle
  isVisible?: boolean
  /** Called when the sheet has slid out; the parent then hides it. */
  close: () => void
  /** The content; it gets the sheet's own close as `onClose`. */
  children: ReactElement
  /** For content that scrolls. */
  disabledConentPressable?: boolean
  /** Includes the sheet's height. */
  style?: StyleProp<ViewStyle>
  makeVisible?: boolean
  isCameraOption?: boolean
  /** When it becomes true, the sheet slides out. */
  isHandleClose?: boolean
  handleclose?: () => void
  backdrop?: string
  opacity?: number
  showClose?: boolean
  /** Called before an outside press or a pull closes the sheet; return true to keep it open. */
  getStopClose?: () => unknown
}

const { colors } = appTheme
const slideOutTime = 300
const usualHeight = Screen.w(210)

/** In a window the sheet ends above the system's bar; a page does so itself, and knows of none. */
function usePlace(style: StyleProp<ViewStyle>) {
  const given = StyleSheet.flatten(style)?.height
  const screen = useSafeAreaFrame()
  const { top, bottom } = useSafeAreaInsets()
  // As far as there is room.
  const height = typeof given === 'number' ? Math.min(given, screen.height - top - bottom) : given
  return { bottom, height }
}

function isStopped(getStopClose: Props['getStopClose']) {
  try {
    return getStopClose?.() === true
  } catch {
    return false
  }
}

type LayerProps = { sheet: RefObject<View | null>; isOpen: boolean; close: () => void }

/** Apart from the sheet, so that closed sheets don't render when another screen opens. */
function Layer({ sheet, isOpen, close }: LayerProps) {
  useLayer(sheet, useScreenFocus(), close)
  useEffect(() => (isOpen ? closedLayers.add : undefined), [isOpen])
  return null
}

/** Slides over its parent view. It never hides itself: the parent does, once the sheet has slid out. */
export function BottomSheet(props: Props) {
  const { title, isVisible = false, children, style, makeVisible = true, showClose = true } = props
  const place = usePlace(style)
  const contentHeight = typeof place.height === 'number' ? place.height : undefined
  // A style array always slides the default distance, whatever height it sets.
  const height = (!Array.isArray(style) && contentHeight) || usualHeight
  const latest = useLatest(props)
  const sheet = useRef<View>(null)
  const handleClose = () => {
    props.close()
    props.handleclose?.()
  }
  const { slideToggle, ...slide } = useAnimated({ visible: isVisible, height, handleClose }, slideOutTime)
  const { slideAnimated, dim, isLeaving } = slide
  const sheetPlace = useAnimatedStyle(() => ({ transform: [{ translateY: slideAnimated.value }] }))
  const maskShare = useAnimatedStyle(() => ({ opacity: Math.max(0, dim.value) }))

  const close = useCallback(() => slideToggle(false), [slideToggle])
  const closeUnlessStopped = useCallback(
    (isMeantToClose = true) => slideToggle(!isMeantToClose || isStopped(latest.current.getStopClose)),
    [slideToggle, latest],
  )
  const drag = useDragDown(slide, height, closeUnlessStopped)

  useEffect(() => closeWith(close), [close])
  useEffect(() => {
    if (props.isHandleClose) close()
  }, [props.isHandleClose, close])

  if (!isVisible) return null
  return (
    <>
      <Layer sheet={sheet} isOpen={!isLeaving} close={close} />
      {makeVisible && (
        <Animated.View style={[StyleSheet.absoluteFill, styles.mask, maskShare]}>
          <Pressable
            testID="sheet-mask"
            tabIndex={-1}
            accessible={false}
            onPress={() => closeUnlessStopped()}
            style={{
              flex: 1,
              backgroundColor: props.backdrop ?? colors.white1,
              opacity: props.opacity ?? 0.55,
            }}
          />
        </Animated.View>
      )}
      <View
        ref={sheet}
        role="dialog"
        style={
          props.isCameraOption && Platform.OS === 'ios'
            ? styles.camera
            : [styles.sheet, { bottom: place.bottom }, style, { height: place.height }]
        }
      >
        <Animated.View style={sheetPlace} pointerEvents={isLeaving ? 'box-only' : 'auto'}>
          <ViewSheet isVisible style={styles.body}>
            <PressStop
              isOff={props.disabledConentPressable}
              style={contentHeight ? { height: contentHeight } : styles.content}
            >
              <GestureDetector gesture={drag}>
                <View>
                  <TitleBar title={title} onPress={close} showClose={showClose} />
                </View>
              </GestureDetector>
              {isValidElement(children) ? cloneElement(children, { onClose: close } as object) : children}
            </PressStop>
          </ViewSheet>
        </Animated.View>
      </View>
      <DoubleTapShield />
    </>
  )
}

/** The top of the picture-source sheet in the profile dialog, by iPhone screen height. */
const cameraTops: Record<number, number> = { 736: 85, 667: 80 }

const styles = StyleSheet.create({
  mask: { zIndex: 1 },
  sheet: { position: 'absolute', left: 0, right: 0, zIndex: 1 },
  camera: {
    position: 'absolute',
    left: -64,
    top: cameraTops[Screen.screenHeight] ?? 130,
    bottom: 0,
    width: Screen.screenWidth - 15,
    zIndex: 1,
  },
  // Runs off the lower edge, so that a springing sheet shows no gap there.
  body: {
    height: Screen.screenHeight,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: colors.bottomBackground,
  },
  content: { flex: 1 },
})
