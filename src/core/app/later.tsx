/**
 * What the shell mounts or calls and nobody has built yet. When the real thing stands, import it in the place where
 * its name is used and delete it here.
 */
const Nothing = () => null

export { FirstPage as RootNavigator } from './FirstPage'
export const VerificationSheet = Nothing
export const TradeShareCard = Nothing

export const Favor = { initMatketFavor() {} }
export const Home = { getWalletCrypto() {} }
