import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Image } from '../pictures/Image'

/** An image in a text, never wider than its own size. It takes no space until it has loaded. */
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
