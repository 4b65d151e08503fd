// NotYet
export const TradeShareCard = () => null
