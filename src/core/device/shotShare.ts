import type { RefObject } from 'react'
import type { View } from 'react-native'
import { shareView } from '@/platform/shareView'

/** Shares a screenshot of a view. Cancelling shows no message. */
export const shotShare = (view: RefObject<View | null>) => shareView(view).catch(() => {})
