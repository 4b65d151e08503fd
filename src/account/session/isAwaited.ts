import { Core } from '@/core/Core'
import { Store } from '@/core/Store'

/** Whether an account's figures are still to come. Without a session there are none, and 0 is true. */
export const isAwaited = (isKnown: boolean) => (Store.login ? !isKnown : Core.Launcher.user.isRestoring)
