import type { View } from 'react-native'

/**
 * Keeps the keyboard and screen readers from pressing what a cover rests on: a cover stops only fingers. `onPress` hears of
 * each try. Returns how to end that. For browsers alone.
 */
export const restPresses: (cover: View, onPress: () => void) => () => void = () => () => {}
