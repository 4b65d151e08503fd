/** Calls once, when no further call came for so many milliseconds, with the latest call's arguments. */
export function debounce<Arguments extends unknown[]>(callback: (...args: Arguments) => void, wait: number) {
  let timer: ReturnType<typeof setTimeout> | undefined
  return function (this: unknown, ...args: Arguments) {
    clearTimeout(timer)
    timer = setTimeout(() => callback.apply(this, args), wait)
  }
}

/** Calls so many milliseconds after the first of a series of calls, and drops the others until then. */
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
