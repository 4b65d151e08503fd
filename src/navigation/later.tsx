import { RemoteConfig } from '@/core/RemoteConfig'
import { NotYet } from './NotYet'

/**
 * What the frame shows or asks and nobody has built yet. When the real thing stands, import it in the place where its
 * name is used and delete it here. Screens are listed in `screens.ts`.
 */
const Nothing = () => null

export const DemoMarginProductPage = NotYet
export const DemoMarketDrawer = Nothing
export const TradePanel = Nothing
export const DemoTradePanel = Nothing

export const Biometrics = {
  isPasskeyAvailable: false,
  isLocalDeviceHavePasskey: false,
  credentialId: '',
  signDataWithPrivateKey_c2c(_page: { current: { postMessage(text: string): void } | null }) {},
}

export const SheetOptions = { setBtnIndex(_index: number) {} }

export function findlertTabIndex(name: 'margin' | 'spot' | 'perpetual') {
  const { marginEnable, perpetualEnable } = RemoteConfig
  return [marginEnable && 'margin', 'spot', perpetualEnable && 'perpetual'].filter(Boolean).indexOf(name)
}
