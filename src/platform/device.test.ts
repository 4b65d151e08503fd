import Constants from 'expo-constants'
import { device } from './device'

it("names a phone with a Chinese model in a header's letters", async () => {
  jest
    .spyOn(Constants, 'getWebViewUserAgentAsync')
    .mockResolvedValue('Dalvik/2.1.0 (Linux; Android 8.1; 红米 5 Build/OPM1)')
  expect(await device.userAgent()).toBe('Dalvik/2.1.0 (Linux; Android 8.1;  5 Build/OPM1)')
})
