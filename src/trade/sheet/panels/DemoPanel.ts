import { tradeStores } from '@/core/trading/tradeStores'
import { Modal } from './Panel'

/** The trade panel of the demo screens. */
export const DemoPanel = new Modal(true)
tradeStores.register({ DemoPanel })
