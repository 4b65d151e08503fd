// NotYet
export const BinaryPositionPanel = () => null
