import type { ComponentProps } from 'react'
import { Text as PlatformText } from 'react-native'
import { numberWithCommas } from '@/core/numbers/format'
import { textStyle } from './textStyle'

type Props = Omit<ComponentProps<typeof PlatformText>, 'allowFontScaling'> & {
  /** For numbers that name something, such as ids. */
  noCommasForNumber?: boolean
}

/** The app's text: in its typeface, at its size, with the digits of a number in groups. */
export function Text({ noCommasForNumber = false, style, children, ...rest }: Props) {
  const isFigure = typeof children === 'number' && !Number.isNaN(children) && !noCommasForNumber
  return (
    <PlatformText {...rest} allowFontScaling={false} style={textStyle(style)}>
      {isFigure ? numberWithCommas(children) : children}
    </PlatformText>
  )
}
