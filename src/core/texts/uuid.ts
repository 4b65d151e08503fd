import { device } from '@/platform/device'

/** A random identifier such as "3f2b7c1e-9d4a-4e8b-a6f1-0c5d2e7b8a94". */
export const uuid = (): string => device.uuid()
