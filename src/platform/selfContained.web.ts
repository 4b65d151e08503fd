import type * as Phone from './selfContained'

/** The browser then keeps what it has painted of the box while the page around it changes. */
export const selfContained: typeof Phone.selfContained = { contain: 'content' }
