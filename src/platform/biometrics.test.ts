import { simplePrompt } from '@sbaiahmed1/react-native-biometrics'
import { biometrics } from './biometrics'

it('treats a dismissed prompt as not confirmed', async () => {
  jest.mocked(simplePrompt).mockRejectedValue(new Error('User canceled'))
  expect(await biometrics.confirm('Sign in')).toBe(false)
})
