import { Asset } from 'expo-asset'
import { View } from 'react-native'
import type { PictureProps } from './Picture'

const filled = { position: 'absolute', inset: 0, width: '100%', height: '100%' } as const

/** The browser keeps pictures by itself, and a plain element renders several times faster than the library's. */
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
      loading="lazy"
      style={{ ...filled, objectFit: contentFit }}
      onLoad={({ currentTarget: { currentSrc: url, naturalWidth: width, naturalHeight: height } }) =>
        onLoad?.({ source: { url, width, height, mediaType: null } })
      }
      onError={onError}
    />
  </View>
)
