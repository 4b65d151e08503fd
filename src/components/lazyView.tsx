import type { ComponentType } from 'react'
import { useDownload } from './useDownload'

/**
 * A view whose code loads at first render, or earlier through `prepare`; `Waiting` shows meanwhile. Unlike
 * React's `lazy`, it renders at once when the code is loaded, and retries a failed download.
 */
export function lazyView<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
  Waiting?: ComponentType,
) {
  let Loaded: ComponentType<Props> | undefined
  const prepare = async () => {
    Loaded ??= await load()
  }
  function LazyView(props: Props) {
    useDownload(!Loaded, prepare)
    if (Loaded) return <Loaded {...props} />
    return Waiting ? <Waiting /> : null
  }
  return Object.assign(LazyView, { prepare })
}
