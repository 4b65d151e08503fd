/*
 * Checks what the user is told when a Google account can't be bound, and that the page goes on
 * showing it as not connected. `bind` calls the function directly, so no Google sign-in takes
 * part.
 */
import { act } from '@testing-library/react-native'
import { ThirdParty } from '@/auth/social/ThirdParty'
import { Store } from '@/core/Store'
import { securityScreens } from '@/testing/securityScreens'
import { bindSocialAccount } from './bindSocialAccount'
import { ThridParty } from './ThridParty'

const { app, open } = securityScreens()
const bind = () =>
  bindSocialAccount({ userID: 'google-1', accessToken: 'token', email: '', userName: 'Ana' }, 'GOOGLE')

// The last column is the stored name. Any answer that gets through stores it, so a refusal leaves
// 'Ana', while a call that fails leaves it empty. The code "OK" in place of a number counts as a
// failed call.
it.each([
  ['a refusal', { text: '{"code":500,"message":"Taken"}' }, 'Taken', 'Ana'],
  ['a failure', { status: 500 }, 'Repeated binding', ''],
  ['an unclear answer', { text: '{"code":"OK","message":"Success"}' }, 'Repeated binding', ''],
])('tells of %s and leaves the account unlinked', async (_, answer, toast, name) => {
  app().exchange.faults.refuse('third-bind', answer)
  const page = await open(ThridParty, 'thirdPartyPage')
  await bind()
  expect([page.toasts(), ThirdParty.googleName]).toEqual([[toast], name])
  page.getByText('Not Connected')
})

it('leads to the login after an expired session, and does not speak of a repeated binding', async () => {
  const page = await open(ThridParty, 'thirdPartyPage')
  // The session ends before the binding starts, so the login must be on top and no toast may
  // appear.
  act(() => Store.setLogin(false))
  await act(bind)
  expect([page.toasts(), page.top()]).toEqual([[], 'loginPage'])
})
