import type { View } from 'react-native'

/**
 * Keeps the keyboard from pressing what a cover rests on: a cover stops only fingers. Returns how to end that. Phones need
 * nothing: there the keyboard types.
 */
export const restKeys: (cover: View) => () => void = () => () => {}
