import type { RefObject } from 'react'
import type { View } from 'react-native'
import { captureRef } from 'react-native-view-shot'

/** A picture of what a view shows, as a data address. */
export const captureView = (view: RefObject<View | null>): Promise<string> =>
  captureRef(view, { format: 'png', result: 'data-uri' })
