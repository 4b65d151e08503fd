import type { ComponentType } from 'react'
import { demoMode, TradeModeContext } from '../shared/TradeMode'

/** Makes the demo version of a live view: the same view on the demo engine and the demo stores. */
export const inDemoMode =
  <Props extends object>(View: ComponentType<Props>) =>
  (props: Props) => (
    <TradeModeContext value={demoMode}>
      <View {...props} />
    </TradeModeContext>
  )
