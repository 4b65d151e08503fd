import { Asset } from 'expo-asset'
import { View } from 'react-native'
import type { PictureProps } from './Picture'

const filled = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const

/**
 * A plain element, because browsers keep pictures by themselves. The library's measures its place at every render,
 * which makes the browser lay out the whole page.
 */
export const Picture = ({
  source,
  style,
  contentFit = 'cover',
  accessible,
  accessibilityLabel,
  onLoad,
  onError,
}: PictureProps) => (
  <View style={[{ overflow: 'hidden' }, style]} accessible={accessible}>
    <img
      src={typeof source === 'number' ? Asset.fromModule(source).uri : source.uri}
      alt={accessibilityLabel ?? ''}
      style={{ ...filled, objectFit: contentFit }}
      onLoad={({ currentTarget }) => {
        const { currentSrc: url, naturalWidth: width, naturalHeight: height } = currentTarget
        currentTarget.style.visibility = ''
        onLoad?.({ source: { url, width, height, mediaType: null } })
      }}
      onError={({ currentTarget }) => {
        // Instead of the browser's sign for a broken picture.
        currentTarget.style.visibility = 'hidden'
        onError?.()
      }}
    />
  </View>
)
