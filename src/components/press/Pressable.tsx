/*
 * Wraps the platform's Pressable so that a held form around it disables it and its hit slop works
 * in browsers, too. The caller's props override the default role, but the disabled state and the
 * browser's button state are set after them and win.
 */
import type { ComponentProps, Ref } from 'react'
import { type Insets, Platform, Pressable as PlatformPressable, type View } from 'react-native'
import { useIsHeld } from './HeldForm'
import { HitArea } from './HitArea'

export type PressableProps = Omit<ComponentProps<typeof PlatformPressable>, 'ref' | 'hitSlop'> & {
  innerRef?: Ref<View>
  hitSlop?: Insets
}

/**
 * Fills in the sides that a caller leaves out.
 */
const none = { top: 0, bottom: 0, left: 0, right: 0 }

/** In a browser a tab can be selected, but a button only pressed. */
function buttonState({ role, accessibilityRole, 'aria-selected': isSelected }: PressableProps) {
  // A control without a role counts as a button here.
  const isButton = (role ?? accessibilityRole ?? 'button') === 'button'
  if (Platform.OS !== 'web' || !isButton || isSelected === undefined) return undefined
  // The undefined entry is needed to cancel the `aria-selected` that the caller's props have
  // already set.
  return { 'aria-selected': undefined, 'aria-pressed': isSelected }
}

export function Pressable({ innerRef, hitSlop, children, ...rest }: PressableProps) {
  const slop = { ...none, ...hitSlop }
  const isHeld = useIsHeld()
  return (
    <PlatformPressable
      ref={innerRef}
      hitSlop={slop}
      accessibilityRole={rest.onPress && rest.accessible !== false ? 'button' : undefined}
      {...rest}
      // Android enables a view again only for a plain "false".
      disabled={isHeld || !!rest.disabled}
      {...buttonState(rest)}
    >
      {(state) => (
        <>
          <HitArea slop={slop} />
          {typeof children === 'function' ? children(state) : children}
        </>
      )}
    </PlatformPressable>
  )
}
