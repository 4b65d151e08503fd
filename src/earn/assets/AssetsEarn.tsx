// NotYet
export const AssetsEarn = () => null
