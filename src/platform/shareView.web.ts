import type { RefObject } from 'react'
import type { View } from 'react-native'
import { captureRef } from 'react-native-view-shot'

/** Browsers on a desk have no share sheet for pictures: the picture is saved. */
export async function shareView(view: RefObject<View | null>, format: 'png' | 'jpg' = 'png') {
  const link = document.createElement('a')
  link.href = await captureRef(view, { format, quality: 0.8, result: 'data-uri' })
  link.download = `yavro.${format}`
  link.click()
}
