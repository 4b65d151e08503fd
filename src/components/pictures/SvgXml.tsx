import { SvgXml as Drawn, type XmlProps } from 'react-native-svg'

/** Draws a markup text of the icon tables. What the icon leaves without a colour takes the given one. */
export const SvgXml = ({ width, height, color, ...rest }: XmlProps) => (
  <Drawn
    {...(color && { color, fill: color, stroke: color })}
    {...rest}
    width={width ?? height}
    height={height ?? width}
  />
)
