import { Core } from '@/core/Core'

/** A product's round tracker; undefined for an unknown product or before the product list has loaded. */
export const trackerOf = (uid: string | null) => (uid ? Core.Launcher.game.history[uid] : undefined)
