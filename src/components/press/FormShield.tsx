import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { useScreenFocus } from '../useScreenFocus'
import { closedLayers } from './closedLayers'
import { DoubleTapShield } from './DoubleTapShield'

/**
 * Covers a button that sends something for a moment whenever it comes up under the finger: its page opens or comes back, a
 * window over it closes, or `renewOn` changes, such as when the answer is in. After a refusal, the second tap of a double
 * tap would send the same again before anybody has read why.
 */
export const FormShield = observer(({ renewOn, ...rest }: ComponentProps<typeof DoubleTapShield>) => {
  const isInFront = useScreenFocus()
  return <DoubleTapShield renewOn={`${renewOn} ${isInFront} ${closedLayers.count}`} {...rest} />
})
