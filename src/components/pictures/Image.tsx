import { Image as CachedImage, type ImageProps } from 'expo-image'

/** A picture that is fetched once and kept; `size` makes it a square. */
export const Image = ({ size, style, ...rest }: ImageProps & { size?: number }) => (
  <CachedImage {...rest} style={[{ width: size, height: size }, style]} />
)
