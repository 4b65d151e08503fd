/** Milliseconds of holding a finger still before the cross-hair appears. */
const longPress = 450

/**
 * The library captures every drag. A drag that starts vertically is meant for the screen around the chart, so
 * the library must not stop the browser from scrolling.
 */
export function leaveScrollingToApp(area: HTMLElement) {
  let start = { x: 0, y: 0, time: 0 }
  let isScroll: boolean | undefined
  const handleStart = ({ touches, timeStamp }: TouchEvent) => {
    start = { x: touches[0]?.clientX ?? 0, y: touches[0]?.clientY ?? 0, time: timeStamp }
    isScroll = touches.length > 1 ? false : undefined
  }
  const handleMove = (event: TouchEvent) => {
    const { clientX = 0, clientY = 0 } = event.touches[0] ?? {}
    const isUpright = Math.abs(clientY - start.y) > Math.abs(clientX - start.x)
    isScroll ??= isUpright && event.timeStamp - start.time < longPress
    if (isScroll) event.preventDefault = () => {}
  }
  Object.assign(area.querySelector('div')?.style ?? {}, { touchAction: 'pan-y', overscrollBehavior: 'auto' })
  area.addEventListener('touchstart', handleStart, { capture: true, passive: true })
  area.addEventListener('touchmove', handleMove, { capture: true, passive: true })
}
