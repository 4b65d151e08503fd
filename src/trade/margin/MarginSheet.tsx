// NotYet
export const MarginSheet = () => null
