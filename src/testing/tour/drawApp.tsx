import { render } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated'
import { Root } from '@/core/app/Root'
import { QuoteSubscription } from '@/core/sockets/QuoteSubscription'

/**
 * Renders the whole app, without animations. After this React renders freely, as on a phone, not only in
 * act().
 */
export function drawApp() {
  AppState.currentState = 'active'
  // `openApp` has started every engine.
  jest.spyOn(QuoteSubscription, 'subscribeSpotPerp').mockResolvedValue()
  render(
    <>
      <ReducedMotionConfig mode={ReduceMotion.Always} />
      <Root />
    </>,
  )
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
}
