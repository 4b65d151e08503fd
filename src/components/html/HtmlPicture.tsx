import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Image } from '../pictures/Image'

/** A picture in a text, no wider than it is. It takes its room once it has come, and none when it doesn't. */
export function HtmlPicture({ address }: { address: string }) {
  const [size, setSize] = useState<{ width: number; height: number }>()
  const [isMissing, setIsMissing] = useState(false)
  if (isMissing) return null
  return (
    <Image
      source={{ uri: address }}
      contentFit="contain"
      style={[
        styles.picture,
        size?.height ? { maxWidth: size.width, aspectRatio: size.width / size.height } : styles.awaited,
      ]}
      onLoad={({ source }) => setSize(source)}
      onError={() => setIsMissing(true)}
    />
  )
}

const styles = StyleSheet.create({
  picture: { width: '100%', borderRadius: 6 },
  awaited: { height: 1 },
})
