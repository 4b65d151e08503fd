/** The kinds of product, in the order in which lists show them. */
export const kinds = ['margin', 'binary', 'spot', 'perpetual'] as const
export type Kind = (typeof kinds)[number]

/** The kinds whose products are traded with an order ticket. A binary option is a bet on another kind's price. */
export type TicketKind = Exclude<Kind, 'binary'>
