import { lazy, Suspense } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { SvgXml } from 'react-native-svg'
import type { CoinLogo as Logo } from '@/account/content/coinLogo'
import { LOGO_TYPES, type LogoType } from '@/account/content/LOGO_TYPES'
import { Screen } from '@/core/theme/Screen'
import { Image } from './Image'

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

const retryTime = 2000

/** It includes a CSS parser that only a few logos need. `lazy` would keep a failure for good, so it gets none. */
async function loadSvgCss() {
  for (;;) {
    try {
      return { default: (await import('react-native-svg/css')).SvgCss }
    } catch {
      await new Promise((done) => setTimeout(done, retryTime))
    }
  }
}
const SvgCss = lazy(loadSvgCss)

/** Draws a fetched logo file and measures whether there is anything to see. */
export function SvgWeb({ type, size, isCSS, logo, updateSize, adaptive = false, ...offsets }: Props) {
  const { imgOffsetCover, imageSizeOffset = 0, imgOffset = 0 } = offsets
  const side = adaptive ? Screen.w(size) : size
  const bitmapSide = side * logo.imgRate || side
  const offset = (imgOffsetCover ?? Math.abs(side - bitmapSide) / 2) + imgOffset
  const isRound = logo.hasCircle || logo.hasMask
  const Drawn = isCSS ? SvgCss : SvgXml

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
    updateSize(layout.width && layout.height ? layout.height : -1)

  // The measured frame fits its drawing, so the space around it is a view of its own.
  return (
    <View style={{ width: side, height: side }}>
      <Suspense fallback={null}>
        <View
          onLayout={type === LOGO_TYPES.NONE ? measure : undefined}
          style={[
            styles.frame,
            { maxWidth: side, maxHeight: side },
            isRound && { borderRadius: side / 2, overflow: 'hidden' },
          ]}
        >
          <Drawn xml={logo.source} width={side} height={side} onError={() => {}} />
          {isCSS && logo.img && (
            <View style={[styles.bitmap, { left: offset, top: offset }]}>
              <Image source={{ uri: logo.img }} contentFit="contain" size={bitmapSide + imageSizeOffset} />
            </View>
          )}
        </View>
      </Suspense>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { alignSelf: 'flex-start' },
  bitmap: { position: 'absolute' },
})
