/*
 * Draws an icon component at a size that goes through the screen's scaling unless `adaptive` is
 * off.
 */
import { memo } from 'react'
import type { ColorValue } from 'react-native'
import type { Drawing } from '@/assets/drawn/Drawing'
import { Screen } from '@/core/theme/Screen'

export type SvgProps = {
  /** A drawing of the table `Svgs`. */
  source: Drawing
  width?: number
  height?: number
  fill?: ColorValue
  stroke?: ColorValue
  /** Whether the size grows with the screen. */
  adaptive?: boolean
}

const usual = 16

/**
 * One given dimension serves for both, so the icon gets a square box. Zero counts as not given.
 */
export const Svg = memo(({ source: Picture, width, height, fill, stroke, adaptive = true }: SvgProps) => {
  const scaled = adaptive ? Screen.w : (size: number) => size
  return (
    <Picture
      width={scaled(width || height || usual)}
      height={scaled(height || width || usual)}
      fill={fill}
      stroke={stroke}
    />
  )
})
