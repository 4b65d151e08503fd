/*
 * Wraps the platform's touchable with a default press opacity, a button role where there is a
 * press handler, and a `HitArea` inside where a slop is given.
 */
import type { ComponentProps } from 'react'
import { type Insets, TouchableOpacity as PlatformTouchableOpacity } from 'react-native'
import { useIsHeld } from './HeldForm'
import { HitArea } from './HitArea'

type Props = Omit<ComponentProps<typeof PlatformTouchableOpacity>, 'hitSlop'> & { hitSlop?: Insets }

/**
 * A caller's own role replaces the derived one, but `disabled` follows the spread, so a held
 * button stays disabled whatever is passed.
 */
export const TouchableOpacity = ({ activeOpacity = 0.75, hitSlop, children, ...rest }: Props) => (
  <PlatformTouchableOpacity
    activeOpacity={activeOpacity}
    hitSlop={hitSlop}
    accessibilityRole={rest.onPress ? 'button' : undefined}
    {...rest}
    // Android enables a view again only for a plain "false".
    disabled={useIsHeld() || !!rest.disabled}
  >
    {hitSlop && <HitArea slop={hitSlop} />}
    {children}
  </PlatformTouchableOpacity>
)
