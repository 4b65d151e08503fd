// NotYet
export const SpotPositionPanel = () => null
