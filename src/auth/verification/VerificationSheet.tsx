// NotYet
export const VerificationSheet = () => null
