import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Browsers on a desk have no share sheet for pictures: the picture is saved. */
export async function shareView(view: RefObject<View | null>, format: 'png' | 'jpg' = 'png') {
  // Imported plainly by several screens, its 200 KB would go into the script that every start loads.
  const { captureRef } = await import('react-native-view-shot')
  const link = document.createElement('a')
  link.href = await captureRef(view, { format, quality: 0.8, result: 'data-uri' })
  link.download = `yavro.${format}`
  link.click()
}
