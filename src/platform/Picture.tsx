import { Image, type ImageLoadEventData, type ImageProps } from 'expo-image'
import type { ImageRequireSource } from 'react-native'

export type PictureProps = Pick<
  ImageProps,
  'style' | 'contentFit' | 'cachePolicy' | 'accessible' | 'accessibilityLabel'
> & {
  source: ImageRequireSource | { uri?: string }
  onLoad?: (event: Pick<ImageLoadEventData, 'source'>) => void
  onError?: () => void
}

/** A picture that is fetched once and kept. */
export const Picture = (props: PictureProps) => <Image {...props} />
