/*
 * Checks the security centre as the user sees it: the rating, the marks, the last row on each
 * system and the list of sign-ins. The tests change the account, the server's books or its
 * answers, and then read the texts and labels on the screen.
 */
import { act, screen, within } from '@testing-library/react-native'
import { Platform } from 'react-native'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { securityScreens } from '@/testing/securityScreens'
import { trader } from '@/testing/startApp'
import { SecurityPage } from './SecurityPage'

const { app, books, button, open, press, setAccount, settled, signInWithout } = securityScreens()
/**
 * The search stays within the passkey row because other rows carry marks too. The pattern fits
 * both 'Verified' and 'Unverified'.
 */
const passkeyMark = () => within(button(/^Passkey/)).getByLabelText(/erified$/).props['aria-label']

// Five factors count 20 each. In the second case a `currentLevel` of 3 is enough for the identity,
// although `kyc3Status` is 0. In the third a `level` of 0 rules the identity out, which leaves 80.
// In the fourth only the login password and the e-mail address remain, which makes 40.
it.each([
  [{}, '100%', 'High'],
  [{ kyc: { level: 1, currentLevel: 3, kyc3Status: 0 } }, '100%', 'High'],
  [{ kyc: { level: 0, currentLevel: 3, kyc3Status: 1 } }, '80%', 'Moderate'],
  [{ kyc: {}, phone: '', fundPasswordDigest: '' }, '40%', 'Low'],
  [{ kyc: {}, phone: '', fundPasswordDigest: '', email: '', passwordDigest: '' }, '0%', 'Very low'],
])('rates an account with %j at %s', async (record, percentage, level) => {
  await setAccount(record)
  await open(SecurityPage, 'securityPage')
  screen.getByText(percentage)
  screen.getByText(`Account security: ${level}`)
})

it('says nothing of the account before the server has', async () => {
  const paths = ['user/detail', 'lastKyc', 'fido/list', 'login-history']
  await signInWithout(...paths)
  await open(SecurityPage, 'securityPage')
  screen.getByText('Account security: --')
  // Neither a percentage nor a "Create" or "Change" title may show, since each would claim
  // something about the account that is still unknown.
  expect(screen.queryAllByText(/^(Create|Change) |%/)).toEqual([])
  expect(screen.queryAllByLabelText(/erified$/)).toEqual([])

  for (const path of paths) app().exchange.faults.allow(path)
  // One press has to bring back the rating, the row titles and the sign-ins together.
  await press('Try again')
  await settled()
  for (const text of ['100%', 'Change login password', 'Change fund password']) screen.getByText(text)
  expect(screen.getAllByText(/\(Current\)/).length).toBeGreaterThan(0)
})

it('takes the mark from a passkey that is gone, but not after a failed read', async () => {
  // Leaving for the passkey page and returning shows the centre again, which makes it read the
  // passkey list anew.
  const comeBack = async () => {
    await press(/^Passkey/)
    act(navigator.goBack)
    await settled()
  }
  books().passkeys.push({
    id: 1,
    credentialId: 'a',
    publicKey: '',
    name: 'Phone',
    createTime: 1,
    lastTime: 1,
  })
  await open(SecurityPage, 'securityPage')
  books().passkeys.pop()
  // The fault covers one read. The first return therefore fails and must keep the old mark, and
  // the second reads the emptied list and must change it.
  app().exchange.faults.refuse('fido/list', { status: 500 }, 1)
  await comeBack()
  expect(passkeyMark()).toBe('Verified')
  await comeBack()
  expect(passkeyMark()).toBe('Unverified')
})

it.each([
  ['ios', 'Delete account'],
  ['android', 'Account connection'],
] as const)('ends its rows on %s with "%s"', async (system, row) => {
  jest.replaceProperty(Platform, 'OS', system)
  await open(SecurityPage, 'securityPage')
  // `getByText` throws when two texts match, so this also proves that the row of the other system
  // is absent.
  expect(screen.getByText(/Delete account|Account connection/)).toHaveTextContent(row)
})

it('shows the next user their own sign-ins', async () => {
  const answerWith = (location: string) => {
    const text = JSON.stringify({ code: 200, data: [{ terminal: 'iOS', location }] })
    app().exchange.faults.refuse('login-history', { text })
  }
  // The place and the time share one text, so the first word is the place.
  const places = () => screen.getAllByText(/Lisbon|Kyoto/).map(({ props }) => props.children.split(' ')[0])
  answerWith('Lisbon')
  await open(SecurityPage, 'securityPage')
  expect(places()).toEqual(['Lisbon'])
  answerWith('Kyoto')
  // The page stays open through this change of user, so it has to load the list again by itself.
  act(() => Store.setLogin(false))
  await act(() => app().session.login(trader))
  await settled()
  expect(places()).toEqual(['Kyoto'])
})

it('tells computers from phones among the sign-ins', async () => {
  const data = [
    { terminal: 'iOS', isCurrent: true, location: 'Lisbon', time: Date.UTC(2023, 10, 14, 22, 13) },
    { terminal: 'H5', device: 'UNKNOWN browser' },
    { terminal: 'H5', device: 'Chrome' },
  ]
  app().exchange.faults.refuse('login-history', { text: JSON.stringify({ code: 200, data }) })
  await open(SecurityPage, 'securityPage')
  const names = screen.getAllByText(/^(iOS|H5|pc)/).map(({ props }) => props.children)
  expect(names).toEqual(['iOS (Current)', 'H5', 'pc'])
  // Months count from zero in `Date.UTC`, so 10 is November. 22:13 UTC on the 14th appears as
  // 06:13 on the 15th, eight hours ahead.
  screen.getByText('Lisbon 2023-11-15 06:13:00')
})
