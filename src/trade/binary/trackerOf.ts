import { Core } from '@/core/Core'

/** The round tracker of a product; none for an unknown product, and none until the product list has loaded. */
export const trackerOf = (uid: string | null) => (uid ? Core.Launcher.game.history[uid] : undefined)
