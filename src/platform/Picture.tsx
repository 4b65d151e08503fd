import { Image, type ImageLoadEventData, type ImageProps } from 'expo-image'
import type { ImageRequireSource } from 'react-native'
import { buildConfig } from './buildConfig'

export type PictureProps = Pick<
  ImageProps,
  'style' | 'contentFit' | 'cachePolicy' | 'accessible' | 'accessibilityLabel'
> & {
  source: ImageRequireSource | { uri?: string }
  onLoad?: (event: Pick<ImageLoadEventData, 'source'>) => void
  onError?: () => void
}

/** Phones load nothing from "http:" addresses, except in builds for an exchange that has one itself. */
const reachable = (uri?: string) =>
  buildConfig.DOMAIN.startsWith('http:') ? uri : uri?.replace(/^http:/i, 'https:')

/** A picture that is fetched once and kept. */
export const Picture = ({ source, ...rest }: PictureProps) => (
  <Image {...rest} source={typeof source === 'number' ? source : { ...source, uri: reachable(source.uri) }} />
)
