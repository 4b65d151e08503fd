import { userGuard } from '@/core/timing/userGuard'

/** One close in flight, also for a page that is opened again meanwhile. */
export const closing = userGuard()
