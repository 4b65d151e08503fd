// NotYet
export const BinarySheet = () => null
