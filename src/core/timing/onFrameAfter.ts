/**
 * Runs `work` on the first animation frame after `wait` milliseconds, so never in the background. Returns a
 * cancel function.
 */
export function onFrameAfter(wait: number, work: () => void): () => void {
  let frame: number | undefined
  const timer = setTimeout(() => {
    frame = requestAnimationFrame(work)
  }, wait)
  return () => {
    clearTimeout(timer)
    if (frame !== undefined) cancelAnimationFrame(frame)
  }
}
