import { autorun } from 'mobx'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'

const maxLoadingTime = 15000

/** Keeps the app's loading state on until the first quotes arrive, with a time limit. */
export function followLoading(): () => void {
  let timer: ReturnType<typeof setTimeout>
  return autorun(() => {
    const isLoading = Core.Launcher.cfd.data.isFirstLoading
    clearTimeout(timer)
    Store.setLoading(isLoading)
    if (isLoading) timer = setTimeout(() => Store.setLoading(false), maxLoadingTime)
  })
}
