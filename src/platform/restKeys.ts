import type { View } from 'react-native'

/**
 * Keeps the keyboard from pressing what a cover rests on: a cover stops only fingers. `onKey` hears of each try. Returns how
 * to end that. Phones need nothing: there the keyboard types.
 */
export const restKeys: (cover: View, onKey: () => void) => () => void = () => () => {}
