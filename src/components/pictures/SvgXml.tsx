import { SvgXml as Drawn, type XmlProps } from 'react-native-svg'

/** Draws SVG markup from the icon tables. Parts without a colour of their own take the given one. */
export const SvgXml = ({ width, height, color, ...rest }: XmlProps) => (
  <Drawn
    {...(color && { color, fill: color, stroke: color })}
    {...rest}
    width={width ?? height}
    height={height ?? width}
  />
)
