import { lazy, Suspense } from 'react'
import { Platform } from 'react-native'

const isRequested = /[?&]kit\b/.test(globalThis.location?.search ?? '')

/** Not bundled for phones. In a browser it needs a build with `EXPO_PUBLIC_KIT_PAGE`. */
const KitPage =
  Platform.OS === 'web' && process.env.EXPO_PUBLIC_KIT_PAGE && isRequested
    ? lazy(async () => ({ default: (await import('./KitPage')).KitPage }))
    : undefined

const SuspendedPage = () => <Suspense fallback={null}>{KitPage && <KitPage />}</Suspense>

/** The component gallery when the address is "/?kit"; otherwise undefined. */
export const KitEntry = KitPage && SuspendedPage
