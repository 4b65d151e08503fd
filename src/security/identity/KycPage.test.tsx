/*
 * Tests what the identity page offers for each state of the record, and how it opens the site
 * where documents are submitted. openWith puts a record in the books and has the user load it
 * before the page opens, so that a case starts from a known state. Later cases change, spoil or
 * delay an answer while the page is open.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { securityScreens } from '@/testing/securityScreens'
import { KycPage } from '../KycPage'

const { app, books, button, open, press, settled, signInWithout } = securityScreens()

async function openWith(kyc: Record<string, unknown>, fetchCerified?: () => void) {
  books().kyc = kyc
  await app().session.user!.checkKYCStatus()
  return open(KycPage, 'kycPage', { fetchCerified })
}

// Status 0 is under review and 1 is verified, which offers nothing; an empty record and status 2
// both leave the check open.
it.each([
  [{}, ['Get Verified']],
  [{ kyc3Status: 0 }, ['Under review']],
  [{ kyc3Status: 1 }, []],
  [{ kyc3Status: 2 }, ['Get Verified']],
])('offers for the record %j: %j', async (kyc, offers) => {
  await openWith(kyc)
  expect(screen.queryAllByText(/^(Get Verified|Under review)$/).map(({ props }) => props.children)).toEqual(
    offers,
  )
})

it('offers no check to a verified user whose record is late', async () => {
  // The record is missing from sign-in on, so the page has to hold back both the offer and the
  // current level until the retry succeeds.
  await signInWithout('lastKyc')
  await open(KycPage, 'kycPage')
  expect(screen.queryAllByText(/^(Get Verified|\(Current\))$/)).toEqual([])
  app().exchange.faults.allow('lastKyc')
  await press('Try again')
  screen.getByText('(Current)')
  expect(screen.queryByText('Get Verified')).toBeNull()
})

it('notices a submission on the return to the app, and tells its opener on leaving', async () => {
  const fetchCerified = jest.fn()
  await openWith({}, fetchCerified)
  // The record is loaded again when the app state changes to active, so the state has to leave
  // active first.
  act(() => Store.setAppState('background'))
  books().kyc = { kyc3Status: 0 }
  act(() => Store.setAppState('active'))
  await settled()
  expect(screen.queryByText('Get Verified')).toBeNull()
  // The opener hears of it when the page closes, not when the submission is noticed.
  expect(fetchCerified).not.toHaveBeenCalled()
  await press(/^Back/)
  expect(fetchCerified).toHaveBeenCalledTimes(1)
})

it('opens nothing but a web address', async () => {
  const openURL = jest.spyOn(Linking, 'openURL')
  // Code 200 makes the answer itself a success, so it is the link's scheme that stops the opening;
  // the user sees one toast instead.
  const text = JSON.stringify({ code: 200, data: { link: 'javascript:alert(1)' } })
  app().exchange.faults.refuse('auto/kyc1', { text })
  const page = await openWith({})
  await press('Get Verified')
  expect(openURL).not.toHaveBeenCalled()
  expect(page.toasts()).toHaveLength(1)
})

it('does not take a user who has left the page out of the app', async () => {
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  await openWith({})
  const address = app().exchange.faults.hold('auto/kyc1')
  fireEvent.press(button('Get Verified'))
  // The order matters: the request has gone out, the user leaves, and only then does the answer
  // come in.
  await act(() => address.arrived)
  act(() => navigator.navigate('faqPage'))
  address.release()
  await settled()
  expect(openURL).not.toHaveBeenCalled()
  act(() => navigator.goBack())
  await press('Get Verified')
  // A count of 1 after the second press shows that the held answer opened nothing.
  expect(openURL).toHaveBeenCalledTimes(1)
})
