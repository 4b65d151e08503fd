import type { RefObject } from 'react'
import type { View } from 'react-native'
import { shareView } from '@/platform/shareView'

/** Shares a picture of a view. A user who changes their mind is told nothing. */
export const shotShare = (view: RefObject<View | null>) => shareView(view).catch(() => {})
