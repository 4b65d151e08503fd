// NotYet
export const DemoTradePanel = () => null
