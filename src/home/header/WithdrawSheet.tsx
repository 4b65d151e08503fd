// NotYet
export const WithdrawSheet = () => null
