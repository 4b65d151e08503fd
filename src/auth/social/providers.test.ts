/*
 * Checks the Google and Apple sign-ins with their native libraries replaced by mocks. The first
 * group plays one answer of the library per row and compares what reaches the callback or the
 * toast. The second holds back Google's sign-out to prove that the sign-in waits for it.
 */
import { GoogleSignin } from '@react-native-google-signin/google-signin'
import { signInAsync } from 'expo-apple-authentication'
import Toast from 'react-native-toast-message'
import { initI18n } from '@/core/language/initI18n'
import { appleLogin, googleLogin, googleLogout } from './providers'

const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {})
const services = { google: GoogleSignin.signIn as jest.Mock, apple: signInAsync as jest.Mock }
const logins = { google: googleLogin, apple: appleLogin }
/**
 * Makes a mock answer that rejects; `fields` adds properties such as the `code` by which a
 * cancellation is told from a failure.
 */
const failing = (fields: object) => () => Promise.reject(Object.assign(new Error('No play services'), fields))

beforeAll(() => {
  process.env.EXPO_PUBLIC_SERVER_CLIENT_ID = 'server-id'
  return initI18n('en-US')
})

const user = { id: 'g', email: 'a@b.c', name: null }
const result = { accessToken: 't', userName: '' }

// Each expected list joins the callback's arguments and the toast texts, so it also proves that
// the other one stayed silent. Apple's answer without a token gives an empty list: neither
// happens.
it.each<[keyof typeof logins, () => unknown, unknown[]]>([
  [
    'google',
    () => ({ type: 'success', data: { user, idToken: 't' } }),
    [{ ...result, userID: 'g', email: 'a@b.c' }, 'GOOGLE'],
  ],
  ['google', () => ({ type: 'cancelled' }), ['GOOGLE login cancelled']],
  ['google', failing({}), ['No play services']],
  [
    'apple',
    () => ({ user: 'a', identityToken: 't', email: null }),
    [{ ...result, userID: 'a', email: '' }, 'APPLE'],
  ],
  ['apple', () => ({ user: 'a', identityToken: null }), []],
  ['apple', failing({ code: 'ERR_REQUEST_CANCELED' }), ['APPLE login cancelled']],
  ['apple', failing({}), ['Unable to continue with authentication. Please try again later.']],
])('ends a sign-in at %s with a result or with one toast (%#)', async (name, answer, expected) => {
  toast.mockClear()
  const callback = jest.fn()
  services[name].mockImplementation(answer)
  await logins[name](callback)
  expect([...callback.mock.calls.flat(), ...toast.mock.calls.map(([{ text1 }]) => text1)]).toEqual(expected)
})

it.each(['ended', 'failed'])(
  'asks Google for an account once the sign-out of the last has %s',
  async (end) => {
    const { signIn, signOut } = jest.mocked(GoogleSignin)
    // The promise's executor runs at once and replaces this, which lets the test decide when the
    // sign-out ends.
    let settle = () => {}
    signOut.mockReturnValueOnce(
      new Promise((resolve, reject) => {
        settle = end === 'ended' ? () => resolve(null) : reject
      }),
    )
    signIn.mockClear().mockResolvedValue({ type: 'cancelled', data: null })
    googleLogout()
    const login = googleLogin(jest.fn())
    // Lets the pending promise callbacks run first; otherwise the next check would pass even if
    // googleLogin didn't wait.
    await new Promise(setImmediate)
    expect(signIn).not.toHaveBeenCalled()
    settle()
    await login
    expect(signIn).toHaveBeenCalledTimes(1)
  },
)
