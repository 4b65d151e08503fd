import { Core } from '@/core/Core'

/** A coin's record in the present wallet. Ask at every drawing: the wallet is empty at first, and may be made anew. */
export const coinOf = (code: string) => Core.Launcher.user.wallet?.toCrypto.find((coin) => coin.code === code)
