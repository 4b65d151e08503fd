import { Asset, requestPermissionsAsync } from 'expo-media-library'
import type { RefObject } from 'react'
import type { View } from 'react-native'
import { captureRef } from 'react-native-view-shot'

/** Puts a picture of what a view shows into the photo library. */
export async function saveView(view: RefObject<View | null>, format: 'png' | 'jpg') {
  // Newer Android always refuses this permission, and saves all the same.
  await requestPermissionsAsync(true)
  await Asset.create(await captureRef(view, { format, quality: 0.8 }))
}
