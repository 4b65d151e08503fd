/*
 * Drives the reward page through its texts, against an app whose exchange can refuse a request or
 * lose an answer. One app serves the tests in order: the guest's test comes first, then one
 * sign-in covers the whole signed-in block. What a test changes on the account, such as a claimed
 * reward or a check-in, is still there for the next.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Store } from '@/core/Store'
import { installRouter } from '@/navigation/route/redirectNativePath'
import { type OpenApp, openApp } from '@/testing/openApp'
import { renderScreen } from '@/testing/renderScreen'
import { answered } from '@/testing/soon'
import { RewardHub } from './RewardHub'

let app: OpenApp
beforeAll(async () => {
  app = await openApp({ isSignedIn: false })
})
afterAll(() => app.end())

async function open() {
  const page = renderScreen(<RewardHub />, { route: 'eventPage' })
  // Lets the answers to the requests of the first render arrive inside act, so that the tests look
  // at the settled page.
  await act(answered)
  return page
}
async function press(text: string) {
  fireEvent.press(screen.getAllByText(text)[0]!)
  await act(answered)
}

it('offers another try when the tasks fail, and sends a guest to the login', async () => {
  // The refusal counts for one request, so "Try again" gets the tasks and the check-in button
  // appears.
  app.exchange.faults.refuse('/activity/task', { status: 500 }, 1)
  const page = await open()
  await press('Try again')
  await press('Check In')
  expect(page.currentRoute()?.name).toBe('loginPage')
})

describe('signed in', () => {
  beforeAll(() => app.signIn())

  it('says nothing of a refused claim, and shows the result of one whose answer was lost', async () => {
    const page = await open()
    app.exchange.faults.refuse('/activity/take', { text: '{"code":500,"message":"No"}' }, 1)
    await press('Claim')
    expect([page.toasts(), screen.queryByText('Completed')]).toEqual([[], null])
    // Here the server books the reward and only its answer goes missing. The page warns, reloads,
    // and so finds the task completed with the bonus of 5 on both sides.
    app.exchange.faults.loseAnswer('/activity/take')
    await press('Claim')
    expect(page.toasts()).toEqual([expect.stringMatching(/^It may have gone through/)])
    expect(screen.getByText('Completed')).toBeTruthy()
    expect([app.user.bonus, app.session.user?.contractLucky]).toEqual([5, 5])
  })

  it('learns from the server that the day has its check-in', async () => {
    // Checks in past the page, which therefore still shows the button. The press is then refused
    // as a duplicate, and that refusal marks the day as done.
    await app.session.user?.postCheckIn()
    const page = await open()
    await press('Check In')
    expect([page.toasts(), page.currentRoute()?.name]).toEqual([['Duplicate check-in'], 'eventPage'])
    expect(screen.getByText('Checked in')).toBeTruthy()
    act(() => Store.setAppState('background'))
    // One day in milliseconds. The clock is moved only while the app returns to the foreground,
    // which is when a mark from another day is dropped.
    const tomorrow = Date.now() + 86_400_000
    jest.spyOn(Date, 'now').mockReturnValue(tomorrow)
    act(() => Store.setAppState('active'))
    jest.restoreAllMocks()
    expect(screen.getByText('Check In')).toBeTruthy()
  })

  it('takes part in an advanced task and opens its page', async () => {
    const page = await open()
    await press('Advanced Tasks')
    const router = jest.fn()
    installRouter(router)
    await press('Participate')
    expect([page.toasts(), router.mock.calls[0][1]]).toEqual([['You have joined'], 'marketTab'])
  })
})
