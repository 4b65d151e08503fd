import { shareAsync } from 'expo-sharing'
import type { RefObject } from 'react'
import type { View } from 'react-native'
import { captureRef } from 'react-native-view-shot'

/** Offers a picture of what a view shows to other apps. */
export async function shareView(view: RefObject<View | null>) {
  await shareAsync(await captureRef(view, { format: 'png' }), { mimeType: 'image/png' })
}
