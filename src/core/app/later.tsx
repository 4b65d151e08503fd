/**
 * What the shell mounts and nobody has built yet. When the real thing stands, import it where its name is used and
 * delete it here.
 */
const Nothing = () => null

export const VerificationSheet = Nothing
export const TradeShareCard = Nothing
