import { type ComponentType, useEffect, useReducer } from 'react'

const retryTime = 2000

/**
 * A view whose code loads at first render, or earlier through `prepare`; `Waiting` shows meanwhile. Unlike
 * React's `lazy`, it renders at once when the code is loaded, and retries a failed download.
 */
export function lazyView<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Waiting?: ComponentType,
) {
  let loaded: ComponentType<Props> | undefined
  const prepare = async () => {
    loaded ??= await load()
  }
  function LazyView(props: Props) {
    const [Loaded, redraw] = useReducer(() => loaded, loaded)
    useEffect(() => {
      if (Loaded) return
      let retry: ReturnType<typeof setTimeout>
      let isWanted = true
      const open = () =>
        prepare().then(
          () => isWanted && redraw(),
          () => {
            if (isWanted) retry = setTimeout(open, retryTime)
          },
        )
      open()
      return () => {
        isWanted = false
        clearTimeout(retry)
      }
    }, [Loaded])
    if (Loaded) return <Loaded {...props} />
    return Waiting ? <Waiting /> : null
  }
  return Object.assign(LazyView, { prepare })
}
