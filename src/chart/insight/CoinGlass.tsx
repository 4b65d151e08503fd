// NotYet
export const CoinGlass = () => null
