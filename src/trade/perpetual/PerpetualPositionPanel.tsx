// NotYet
export const PerpetualPositionPanel = () => null
