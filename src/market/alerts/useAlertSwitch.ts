import { useState } from 'react'
import type { Alert } from '@/core/net/api/userAnswers'
import { changeAlerts } from './changeAlerts'

/**
 * The state of an alert's switch. A new `switchKey` remounts it: in the right position, and ready for a
 * press.
 */
export function useAlertSwitch(alert: Alert) {
  const [shown, setShown] = useState({ record: alert, isOn: alert.isOpen, switchKey: 0 })
  const { record, isOn, switchKey } = shown
  // The alert may have fired, or have been switched on another device.
  if (record !== alert) {
    setShown({ record: alert, isOn: alert.isOpen, switchKey: switchKey + Number(alert.isOpen !== isOn) })
  }

  const handlePress = async (animate: () => void) => {
    const isDone = await changeAlerts((user) => user.updateAlert({ id: alert.id, isOpen: !isOn }))
    setShown((now) => (isDone ? { ...now, isOn: !isOn } : { ...now, switchKey: now.switchKey + 1 }))
    if (isDone) animate()
  }
  return { isOn, switchKey, handlePress }
}
