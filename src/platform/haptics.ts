/*
 * Plays short vibrations as feedback.
 */
import * as Haptics from 'expo-haptics'

/**
 * A failed vibration resolves like any other, so callers needn't catch it.
 */
const quietly = (work: Promise<void>) => work.catch(() => {})

export const haptics = {
  tap: () => quietly(Haptics.impactAsync(Haptics.ImpactFeedbackStyle.Light)),
  success: () => quietly(Haptics.notificationAsync(Haptics.NotificationFeedbackType.Success)),
}
