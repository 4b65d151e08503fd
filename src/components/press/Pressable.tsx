import type { ComponentProps, Ref } from 'react'
import { type Insets, Pressable as PlatformPressable, type View } from 'react-native'
import { HitArea } from './HitArea'

export type PressableProps = Omit<ComponentProps<typeof PlatformPressable>, 'ref' | 'hitSlop'> & {
  innerRef?: Ref<View>
  hitSlop?: Insets
}

const none = { top: 0, bottom: 0, left: 0, right: 0 }

export function Pressable({ innerRef, hitSlop, children, ...rest }: PressableProps) {
  const slop = { ...none, ...hitSlop }
  return (
    <PlatformPressable
      ref={innerRef}
      hitSlop={slop}
      accessibilityRole={rest.onPress && rest.accessible !== false ? 'button' : undefined}
      {...rest}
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
