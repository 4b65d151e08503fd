import { autorun } from 'mobx'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'

const longest = 15000

/** Lets the app's loading state follow the first quotes, which are waited for no longer than this. */
export function followLoading(): () => void {
  let timer: ReturnType<typeof setTimeout>
  return autorun(() => {
    const isLoading = Core.Launcher.cfd.data.isFirstLoading
    clearTimeout(timer)
    Store.setLoading(isLoading)
    if (isLoading) timer = setTimeout(() => Store.setLoading(false), longest)
  })
}
