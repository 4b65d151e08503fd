import { Picture, type PictureProps } from '@/platform/Picture'

/** A picture; `size` makes it a square. */
export const Image = ({ size, style, ...rest }: PictureProps & { size?: number }) => (
  <Picture {...rest} style={[{ width: size, height: size }, style]} />
)
