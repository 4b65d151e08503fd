/** Calls once, with the latest arguments, after no call has come for the given milliseconds. */
export function debounce<Arguments extends unknown[]>(callback: (...args: Arguments) => void, wait: number) {
  let timer: ReturnType<typeof setTimeout> | undefined
  return function (this: unknown, ...args: Arguments) {
    clearTimeout(timer)
    timer = setTimeout(() => callback.apply(this, args), wait)
  }
}

/** Calls the given milliseconds after the first call of a series, and drops the calls in between. */
export function throttle<Arguments extends unknown[]>(
  callback: (...args: Arguments) => void,
  wait: number,
  isImmediate = false,
) {
  let isPending = false
  return function (this: unknown, ...args: Arguments) {
    if (isPending) return
    isPending = true
    if (isImmediate) callback.apply(this, args)
    setTimeout(() => {
      isPending = false
      if (!isImmediate) callback.apply(this, args)
    }, wait)
  }
}
