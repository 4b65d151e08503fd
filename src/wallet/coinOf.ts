import { Core } from '@/core/Core'

/**
 * A coin's record in the current wallet. Call it on every render: the wallet starts empty and may be rebuilt.
 */
export const coinOf = (code: string) => Core.Launcher.user.wallet?.toCrypto.find((coin) => coin.code === code)
