// NotYet
export const PerpetualSheet = () => null
