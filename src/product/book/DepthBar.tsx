import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { ColorTheme } from '@/components/ColorTheme'
import { Screen } from '@/core/theme/Screen'
import { type BookSource, levelAt, type Side } from './BookSource'

type Props = { source: BookSource; index: number; side: Side; startRate?: number }

/** How far an empty bar is pushed behind the centre line. */
const fullWidth = (Screen.screenWidth - Screen.w(20)) / 2
/** The platform animates the bar; the script only sets the target. */
const slide = {
  transitionProperty: 'transform',
  transitionDuration: 500,
  transitionTimingFunction: 'linear',
} as const

/** The bar behind a level. It grows outwards from the centre with the amounts from the best price down to this one. */
export const DepthBar = observer(({ source, index, side, startRate = 0 }: Props) => {
  const [isAtStart, setIsAtStart] = useState(true)
  useEffect(() => {
    const frame = requestAnimationFrame(() => setIsAtStart(false))
    return () => cancelAnimationFrame(frame)
  }, [])

  const level = levelAt(source, index, side)
  if (!level) return null
  const isBid = side === 'bid'
  const offset = Math.round(fullWidth * (1 - (isAtStart ? startRate : level.rate) / 100))
  const look = {
    backgroundColor: isBid ? ColorTheme.getOrderBookUpColor() : ColorTheme.getOrderBookDownColor(),
    transform: [{ translateX: isBid ? offset : -offset }],
  }
  return (
    <View style={styles.clip}>
      <Animated.View style={[styles.bar, slide, look]} />
    </View>
  )
})

const styles = StyleSheet.create({
  clip: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, overflow: 'hidden' },
  bar: { flex: 1 },
})
