import { useState } from 'react'
import { HomeImages } from '@/assets/img/HomeImages'
import { Image } from './Image'

/** A round picture of a user. The default one stands in for a picture that is missing or can't be loaded. */
export function Portrait({ uri, size }: { uri?: string; size: number }) {
  const [failed, setFailed] = useState<string>()
  return (
    <Image
      source={uri && uri !== failed ? { uri } : HomeImages.profile}
      size={size}
      style={{ borderRadius: size / 2 }}
      onError={() => setFailed(uri)}
    />
  )
}
