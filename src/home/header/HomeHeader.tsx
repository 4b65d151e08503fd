// NotYet
export const HomeHeader = () => null
