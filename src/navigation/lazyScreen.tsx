import { type ComponentType, useEffect, useReducer } from 'react'
import { NotYet } from '@/components/NotYet'

// biome-ignore lint/suspicious/noExplicitAny: each screen knows its own parameters.
type Screen = ComponentType<any>
const retryTime = 2000

/**
 * A screen whose code comes when it is first opened. Once it is there the screen draws at once, which React's own
 * `lazy` doesn't promise, and a lost request is repeated.
 */
export function lazyScreen(load: () => Promise<Screen>) {
  let loaded: Screen | undefined
  const prepare = async () => {
    loaded ??= await load()
  }
  // biome-ignore lint/correctness/noComponentHookFactories: made once for each screen, while the table of them loads.
  function LazyScreen(props: object) {
    const [, redraw] = useReducer((count: number) => count + 1, 0)
    useEffect(() => {
      let retry: ReturnType<typeof setTimeout>
      let isOpen = !loaded
      const open = () =>
        prepare().then(
          () => isOpen && redraw(),
          () => {
            if (isOpen) retry = setTimeout(open, retryTime)
          },
        )
      if (isOpen) open()
      return () => {
        isOpen = false
        clearTimeout(retry)
      }
    }, [])
    const Loaded = loaded
    return Loaded ? <Loaded {...props} /> : <NotYet isLoading />
  }
  return Object.assign(LazyScreen, { prepare })
}
