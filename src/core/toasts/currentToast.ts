import Toast, { type ToastShowParams } from 'react-native-toast-message'

// A toast that moves to another host is no new toast for whoever watches `Toast.show`.
const showAgain = Toast.show

let current: { toast: ToastShowParams; until: number } | undefined

export function showToast(toast: ToastShowParams & { visibilityTime: number }) {
  current = { toast, until: Date.now() + toast.visibilityTime }
  Toast.show(toast)
}

/**
 * A toast is drawn in the window on top, and would go with it: "done" is often the last thing said in a window.
 * Call this when a window opens. What it returns shows the rest of that window's toast in the host below.
 */
export function keepToastAfterWindow() {
  const before = current
  return () => {
    const visibilityTime = (current?.until ?? 0) - Date.now()
    if (current && current !== before && visibilityTime > 0) showAgain({ ...current.toast, visibilityTime })
  }
}
