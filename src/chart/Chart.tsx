// NotYet
export const Chart = () => null
