import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Desktop browsers have no share sheet for pictures, so the picture is downloaded. */
export async function shareView(view: RefObject<View | null>, format: 'png' | 'jpg' = 'png') {
  // Loaded on demand: a static import would add 200 KB to the start-up script.
  const { captureRef } = await import('react-native-view-shot')
  const link = document.createElement('a')
  link.href = await captureRef(view, { format, quality: 0.8, result: 'data-uri' })
  link.download = `yavro.${format}`
  link.click()
}
