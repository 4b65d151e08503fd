/*
 * Loads Screen inside the test, after the landscape window is set, because its sizes are computed
 * once, at import.
 */
import { Dimensions } from 'react-native'

it('measures a phone as upright when the app starts on its side', () => {
  Dimensions.set({ window: { width: 844, height: 390, scale: 3, fontScale: 1 } })
  expect(require('./Screen').Screen).toMatchObject({ screenWidth: 390, screenHeight: 844 })
})
