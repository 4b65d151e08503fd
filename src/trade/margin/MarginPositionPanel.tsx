// NotYet
export const MarginPositionPanel = () => null
