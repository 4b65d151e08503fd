/*
 * Checks the fallback for the status bar's height and the cleaning of the user agent.
 */
import Constants from 'expo-constants'
import { device } from './device'

it.each([
  [Number.NaN, 59],
  [47, 47],
])('leaves room for the status bar where the system tells a height of %p', (told, room) => {
  // The height is worked out once, as the module loads, so each case loads it anew after setting
  // its mocks.
  jest.resetModules()
  jest.doMock('expo-constants', () => ({ __esModule: true, default: { statusBarHeight: told } }))
  jest.doMock('react-native-safe-area-context', () => ({ initialWindowMetrics: { insets: { top: 59 } } }))
  expect(require('./device').device.statusBarHeight).toBe(room)
})

it("names a phone with a Chinese model in a header's letters", async () => {
  jest
    .spyOn(Constants, 'getWebViewUserAgentAsync')
    .mockResolvedValue('Dalvik/2.1.0 (Linux; Android 8.1; 红米 5 Build/OPM1)')
  // Only the two Chinese characters go; the spaces around them stay.
  expect(await device.userAgent()).toBe('Dalvik/2.1.0 (Linux; Android 8.1;  5 Build/OPM1)')
})
