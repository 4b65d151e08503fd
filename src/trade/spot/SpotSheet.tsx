// NotYet
export const SpotSheet = () => null
