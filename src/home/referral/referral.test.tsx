/*
 * Runs the referral screens inside an opened app whose exchange can be told to refuse, hold or
 * replace answers. The app is shared by all tests, and so is its login: a test that logs out
 * leaves the next one without a user. Each test renders its own screen, acts on it and checks the
 * screen, the requests or the toasts.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Share } from 'react-native'
import { Core } from '@/core/Core'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { Refer } from './Refer'
import { ReferDashboard } from './ReferDashboard'

let app: OpenApp
beforeAll(async () => {
  app = await openApp()
})
// Removes the spies on Share and on the requests, which would otherwise count calls from earlier
// tests.
afterEach(() => jest.restoreAllMocks())
afterAll(() => app.end())

/**
 * Waits inside act until the answers are in, so the checks after it see the updated screen.
 */
async function press(text: string) {
  fireEvent.press(screen.getByText(text))
  await act(answered)
}
/**
 * The last argument limits the replacement to one request; later ones get the usual answer.
 */
const answerOnce = (path: string, answer: object) =>
  app.exchange.faults.refuse(path, { text: JSON.stringify(answer) }, 1)
const openDashboard = () => renderScreen(<ReferDashboard />, { route: 'referDashboardPage' })

it('sends a rate only when one is typed, and as the exact fraction', async () => {
  const connect = jest.spyOn(Core.Req, 'connect')
  const page = openDashboard()
  await press('Team')
  fireEvent.press(screen.getByLabelText('Upgrade ana.costa'))
  expect(screen.getByText('between 10% and 40%')).toBeTruthy()
  // The first four fail the number test in useUpgrade, so only 14.3 and 41 lead to requests.
  for (const text of ['', ' ', '.', '1x', '14.3', '41']) {
    fireEvent.changeText(screen.getByLabelText('upgrade rate'), text)
    await press('confirm')
  }
  // Lists are read in the meantime too, so only the bodies of POST requests are compared.
  const sent = connect.mock.calls.filter(([{ type }]) => type === 'POST').map(([{ data }]) => data)
  expect(sent).toEqual([0.143, 0.41].map((ratio) => ({ descendant: 200001, ratio })))
  expect(page.toasts()).toEqual(['Upgrade successfully'])
})

it('keeps a late page of one list out of another', async () => {
  openDashboard()
  // Set up before the tab is pressed, so that the first page of the users is the one held back.
  const held = app.exchange.faults.hold('/agent/v1/user/list')
  fireEvent.press(screen.getByRole('tab', { name: 'Referrals' }))
  // The request has to be under way before the list is switched; otherwise no late page would
  // exist to test.
  await act(() => held.arrived)
  fireEvent.press(screen.getByText('Commission'))
  held.release()
  await act(answered)
  expect(screen.getByText('8.99')).toBeTruthy()
  expect(screen.queryByText('ana.costa')).toBeNull()
})

it.each([
  [200, true],
  ['200', false],
])('takes a list with the code %j: %s', async (code, isTaken) => {
  // The one member has a ratio of 0.07 and no registration time, which should appear as "7%" and
  // "-". With the code as text, neither may appear.
  openDashboard()
  answerOnce('/team/list', { code, data: { list: [{ uid: 1, username: 'undated', ratio: 0.07 }] } })
  await press('Team')
  expect(['7%', '-'].map((text) => !!screen.queryByText(text))).toEqual([isTaken, isTaken])
})

it('passes on no link before it knows the code', async () => {
  const share = jest.spyOn(Share, 'share')
  // Refused before the new login, so that the agent of that login never gets its figures.
  app.exchange.faults.refuse('agent/v1/home')
  await act(async () => app.session.logout())
  await act(app.signIn)
  const page = renderScreen(<Refer />, { route: 'referPage' })
  await act(answered)
  // The four are the code, the link, the commission and the rate, which all fall back to "--" in
  // useRefer.
  expect(screen.getAllByText('--')).toHaveLength(4)
  fireEvent.press(screen.getByLabelText('Copy Referral Link'))
  await press('Share')
  expect(share).not.toHaveBeenCalled()
  expect(page.toasts()).not.toContain('Copy successfully')
  app.exchange.faults.allow('agent/v1/home')
  // With the figures still unknown, this press loads them again instead of sharing, and the code
  // appears.
  await press('Share')
  expect(screen.getByText('YV100001')).toBeTruthy()
})

it('cuts the total, shares the link, and forgets both when the user leaves', async () => {
  const share = jest.spyOn(Share, 'share').mockResolvedValue({ action: 'dismissedAction' })
  answerOnce('/home/account', {
    code: 200,
    data: { hcommission: '1200.1', tcommission: 0.20009, ycommission: 0, contRatio: 0.29 },
  })
  const page = renderScreen(<Refer />, { route: 'referPage' })
  await act(answered)
  // The sum is 1200.30009, which is cut to four digits; rounding would give 1,200.3001. The ratio
  // 0.29 times 100 is 28.999999999999996 in binary floating point, so "29%" also checks the
  // decimal arithmetic.
  for (const text of ['1,200.3000', '29%']) expect(screen.getByText(text)).toBeTruthy()
  await press('Share')
  // Dismissing the share dialog is neither a copy nor a failure, hence no toast.
  expect([share.mock.calls, page.toasts()]).toEqual([[[{ message: `${app.exchange.url}?ru=YV100001` }]], []])

  await act(async () => app.session.logout())
  expect(screen.getAllByText('--')).toHaveLength(4)
  await press('Login')
  expect(page.currentRoute()?.name).toBe('loginPage')
})

it('leaves the dashboard for the login when the session ends', async () => {
  // Needed because the test before this one ends logged out.
  await app.signIn()
  const page = openDashboard()
  await act(answered)
  await act(async () => app.session.logout())
  expect(page.currentRoute()?.name).toBe('loginPage')
})
