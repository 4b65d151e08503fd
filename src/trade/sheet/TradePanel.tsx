// NotYet
export const TradePanel = () => null
