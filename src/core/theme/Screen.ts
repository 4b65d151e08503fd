import { Dimensions } from 'react-native'
import { device } from '@/platform/device'

const designWidth = 414
const designHeight = 896
const { width: screenWidth, height: screenHeight } = Dimensions.get('window')

/** Sizes of the design on this screen. The app stays upright, so the window is measured once. */
export const Screen = {
  screenWidth,
  screenHeight,
  statusBarHeight: device.statusBarHeight,
  w: (width: number) => (width * screenWidth) / designWidth,
  h: (height: number) => (height * screenHeight) / designHeight,
  /** The gap that spreads at least two items of a width over what the fixed parts leave. */
  gapW: (fixed: number, itemWidth: number, count: number) =>
    (screenWidth - fixed - itemWidth * count) / (count - 1),
}
