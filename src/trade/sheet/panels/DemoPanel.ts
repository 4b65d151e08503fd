import { tradeStores } from '@/core/tradeStores'
import { Modal } from './Panel'

/** The trade panel of the demo screens. */
export const DemoPanel = new Modal()
tradeStores.register({ DemoPanel })
