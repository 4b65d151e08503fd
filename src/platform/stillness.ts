import { AccessibilityInfo } from 'react-native'

/**
 * Tells whether nothing should move by itself, now and whenever that changes: the user has asked for less motion, or
 * listens to a screen reader. Returns how to end that.
 */
export function watchStillness(tell: (isWanted: boolean) => void): () => void {
  const reasons = { reduceMotion: false, screenReader: false }
  const handle = (reason: keyof typeof reasons) => (isOn: boolean) => {
    reasons[reason] = isOn
    tell(reasons.reduceMotion || reasons.screenReader)
  }
  const [handleMotion, handleReader] = [handle('reduceMotion'), handle('screenReader')]
  AccessibilityInfo.isReduceMotionEnabled().then(handleMotion, () => {})
  AccessibilityInfo.isScreenReaderEnabled().then(handleReader, () => {})
  const watches = [
    AccessibilityInfo.addEventListener('reduceMotionChanged', handleMotion),
    AccessibilityInfo.addEventListener('screenReaderChanged', handleReader),
  ]
  return () => {
    for (const watch of watches) watch.remove()
  }
}
