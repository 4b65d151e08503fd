import Toast, { type ToastShowParams } from 'react-native-toast-message'

// The original function: moving a toast to another host must not count as a new call of `Toast.show`.
const showAgain = Toast.show

let current: { toast: ToastShowParams; until: number } | undefined

export function showToast(toast: ToastShowParams & { visibilityTime: number }) {
  current = { toast, until: Date.now() + toast.visibilityTime }
  Toast.show(toast)
}

/**
 * A toast is rendered in the top modal and would vanish with it, though a modal often closes right after a
 * success toast. Call this when a modal opens. The returned function shows its toast in the host below for
 * the remaining time.
 */
export function keepToastAfterWindow() {
  const before = current
  return () => {
    const visibilityTime = (current?.until ?? 0) - Date.now()
    if (current && current !== before && visibilityTime > 0) showAgain({ ...current.toast, visibilityTime })
  }
}
