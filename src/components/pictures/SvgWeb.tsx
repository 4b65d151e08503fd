import { type LayoutChangeEvent, View } from 'react-native'
import { SvgXml } from 'react-native-svg'
import type { CoinLogo as Logo } from '@/account/content/coinLogo'
import { LOGO_TYPES, type LogoType } from '@/account/content/LOGO_TYPES'
import { Screen } from '@/core/theme/Screen'
import { lazyView } from '../lazyView'
import { LogoFrame } from './LogoFrame'

/** How a coin's embedded bitmap is placed by hand. */
export type BitmapOffsets = { imgOffsetCover?: number; imageSizeOffset?: number; imgOffset?: number }

type Props = BitmapOffsets & {
  /** While the right renderer is unknown, the drawing is measured. */
  type: LogoType
  size: number
  /** Draw with the renderer that applies style sheets, and the embedded bitmap on top. */
  isCSS: boolean
  logo: Logo
  /** Gets the height once it is drawn, or -1 when the renderer drew nothing. */
  updateSize: (size: number) => void
  adaptive?: boolean
}

const CssLogo = lazyView(() => import('./CssLogo').then((file) => file.CssLogo))

/** Draws a fetched logo file and measures whether there is anything to see. */
export function SvgWeb({ type, size, isCSS, logo, updateSize, adaptive = false, ...offsets }: Props) {
  const { imgOffsetCover, imageSizeOffset = 0, imgOffset = 0 } = offsets
  const side = adaptive ? Screen.w(size) : size
  const bitmapSide = side * logo.imgRate || side
  const offset = (imgOffsetCover ?? Math.abs(side - bitmapSide) / 2) + imgOffset

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    updateSize(layout.width && layout.height ? layout.height : -1)
  const frame = { logo, side, onLayout: type === LOGO_TYPES.NONE ? measure : undefined }
  // The measured frame fits its drawing, so the space around it is a view of its own.
  return (
    <View style={{ width: side, height: side }}>
      {isCSS ? (
        <CssLogo {...frame} bitmap={{ offset, size: bitmapSide + imageSizeOffset }} />
      ) : (
        <LogoFrame {...frame} Drawn={SvgXml} />
      )}
    </View>
  )
}
