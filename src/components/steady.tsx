import { type ComponentType, memo, useState } from 'react'
import { useLatest } from './useLatest'

type Handler = (...given: unknown[]) => unknown

/**
 * The component, rendered again only when a value has changed. Its functions may be new at every render of the
 * parent: the newest is called. So it suits handlers, not functions that return what is shown.
 */
export function steady<Props extends object>(Component: ComponentType<Props>): ComponentType<Props> {
  const Memoised = memo(Component) as unknown as ComponentType<Props>
  return function Steady(props) {
    const latest = useLatest(props as Record<string, unknown>)
    const [lasting] = useState(() => new Map<string, Handler>())
    const last = (name: string) => {
      const known = lasting.get(name)
      if (known) return known
      const call: Handler = (...given) => (latest.current[name] as Handler)(...given)
      lasting.set(name, call)
      return call
    }
    const kept = Object.entries(props).map(([name, value]) => [
      name,
      typeof value === 'function' ? last(name) : value,
    ])
    return <Memoised {...(Object.fromEntries(kept) as Props)} />
  }
}
