import { lazy, Suspense } from 'react'
import { Platform } from 'react-native'

const isAsked = /[?&]kit\b/.test(globalThis.location?.search ?? '')

/** Phones don't carry the page; in a browser only a build that is made with it opens it. */
const KitPage =
  Platform.OS === 'web' && process.env.EXPO_PUBLIC_KIT_PAGE && isAsked
    ? lazy(async () => ({ default: (await import('./KitPage')).KitPage }))
    : undefined

const Door = () => <Suspense fallback={null}>{KitPage && <KitPage />}</Suspense>

/** The kit's own page, where somebody asks for it: at "/?kit". */
export const KitDoor = KitPage && Door
