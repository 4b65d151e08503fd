import { shareAsync } from 'expo-sharing'
import type { RefObject } from 'react'
import type { View } from 'react-native'
import { captureRef } from 'react-native-view-shot'

/** Offers a picture of what a view shows to other apps. */
export async function shareView(view: RefObject<View | null>, format: 'png' | 'jpg' = 'png') {
  const picture = await captureRef(view, { format, quality: 0.8 })
  await shareAsync(picture, { mimeType: format === 'jpg' ? 'image/jpeg' : 'image/png' })
}
