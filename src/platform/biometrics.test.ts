/*
 * Checks how the phone's biometrics layer turns the library's answers into its own: a prompt that
 * merely ended becomes false or null, while a lost key becomes a rejection, so that callers can
 * tell the two apart.
 */
import {
  authenticateWithOptions,
  isSensorAvailable,
  signWithOptions,
} from '@sbaiahmed1/react-native-biometrics'
import { biometrics } from './biometrics'

it('treats a dismissed prompt as not confirmed', async () => {
  jest.mocked(authenticateWithOptions).mockRejectedValue(new Error('User canceled'))
  expect(await biometrics.confirm('Sign in')).toBe(false)
})

it('offers no passkey where a plain camera is all there is', async () => {
  const sensor = { available: true, biometryType: 'Biometrics', isDeviceSecure: true } as const
  jest.mocked(isSensorAvailable).mockResolvedValueOnce(sensor)
  expect(await biometrics.sensor()).toEqual({ available: true, kind: 'Biometrics' })
  // Only the fallback flag differs from the first answer, so it alone turns availability off; the
  // kind stays.
  jest.mocked(isSensorAvailable).mockResolvedValueOnce({ ...sensor, fallbackUsed: true })
  expect(await biometrics.sensor()).toEqual({ available: false, kind: 'Biometrics' })
})

it.each(['USER_CANCELED', 'SYSTEM_CANCEL', 'BIOMETRIC_LOCKOUT', 'BIOMETRIC_TIMEOUT'])(
  'keeps a key whose prompt ended with %s',
  async (errorCode) => {
    jest.mocked(signWithOptions).mockResolvedValueOnce({ success: false, errorCode })
    expect(await biometrics.sign('text', 'Sign in')).toBeNull()
  },
)

it('reports a key that is gone', async () => {
  // This code contains none of "cancel", "lockout" and "timeout", so `sign` throws with the
  // library's error text.
  const lost = {
    success: false,
    errorCode: 'SIGNATURE_CREATION_FAILED',
    error: 'Key permanently invalidated',
  }
  jest.mocked(signWithOptions).mockResolvedValueOnce(lost)
  await expect(biometrics.sign('text', 'Sign in')).rejects.toThrow('Key permanently invalidated')
})
