import { Dimensions, Platform } from 'react-native'
import { device } from '@/platform/device'

const designWidth = 414
const designHeight = 896
const { width, height } = Dimensions.get('window')
// A phone may be in landscape while the app starts. A browser's window is taken as it is.
const isSideways = Platform.OS !== 'web' && width > height
const [screenWidth, screenHeight] = isSideways ? [height, width] : [width, height]

/** Sizes of the design on this screen. The app stays upright, so the window is measured once. */
export const Screen = {
  screenWidth,
  screenHeight,
  statusBarHeight: device.statusBarHeight,
  w: (width: number) => (width * screenWidth) / designWidth,
  h: (height: number) => (height * screenHeight) / designHeight,
  /** The gap that spreads two or more items of one width over the space left by the fixed parts. */
  gapW: (fixed: number, itemWidth: number, count: number) =>
    (screenWidth - fixed - itemWidth * count) / (count - 1),
}
