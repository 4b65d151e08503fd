/*
 * Encodes a string as a QR matrix and draws the dark modules as one SVG path, scaled to the space
 * inside the margin.
 */
import { create } from 'qrcode/lib/core/qrcode'
import { memo } from 'react'
import { View } from 'react-native'
import Svg, { Path } from 'react-native-svg'

type Props = {
  /** Not empty. */
  value: string
  size: number
  /** The white margin, which is part of the size. */
  quietZone?: number
}

export const QrCode = memo(({ value, size, quietZone = 10 }: Props) => {
  const { size: side, data } = create(value).modules
  // A closed unit square in module coordinates: with a side of 21, index 45 is column 3 of row 2
  // and gives "M3 2h1v1h-1z".
  const square = (at: number) => `M${at % side} ${Math.floor(at / side)}h1v1h-1z`
  const path = Array.from(data, (isDark, at) => (isDark ? square(at) : '')).join('')
  const inner = size - 2 * quietZone
  return (
    <View
      testID="qr-code"
      role="img"
      aria-label="QR"
      style={{ padding: quietZone, borderRadius: 4, backgroundColor: '#ffffff' }}
    >
      <Svg width={inner} height={inner} viewBox={`0 0 ${side} ${side}`}>
        <Path d={path} fill="#000000" />
      </Svg>
    </View>
  )
})
