import type { ComponentType } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import type { XmlProps } from 'react-native-svg'
import type { CoinLogo as Logo } from '@/account/content/coinLogo'
import { Image } from './Image'

export type FrameProps = {
  logo: Logo
  side: number
  /** How the embedded bitmap lies on the drawing, for a renderer that leaves it out. */
  bitmap?: { offset: number; size: number }
  onLayout?: (event: LayoutChangeEvent) => void
}

/** A coin's logo drawn by the given renderer, in a frame that fits the drawing. */
export const LogoFrame = ({
  Drawn,
  logo,
  side,
  bitmap,
  onLayout,
}: FrameProps & { Drawn: ComponentType<XmlProps> }) => (
  <View
    onLayout={onLayout}
    style={[
      styles.frame,
      { maxWidth: side, maxHeight: side },
      (logo.hasCircle || logo.hasMask) && { borderRadius: side / 2, overflow: 'hidden' },
    ]}
  >
    <Drawn xml={logo.source} width={side} height={side} onError={() => {}} />
    {bitmap && logo.img && (
      <View style={[styles.bitmap, { left: bitmap.offset, top: bitmap.offset }]}>
        <Image source={{ uri: logo.img }} contentFit="contain" size={bitmap.size} />
      </View>
    )}
  </View>
)

const styles = StyleSheet.create({
  frame: { alignSelf: 'flex-start' },
  bitmap: { position: 'absolute' },
})
