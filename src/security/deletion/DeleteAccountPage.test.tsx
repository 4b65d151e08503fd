/*
 * Runs account deletion through the page and its sheet, with the books showing whether the account
 * was really closed. The cases cover an account without guards, guards that fail to load, a second
 * try after a wrong proof and a session that ends halfway. Typed proofs live in VerificationStore,
 * outside the page, so the last two cases check that they are gone afterwards.
 */
import { act, screen } from '@testing-library/react-native'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { Store } from '@/core/Store'
import { securityScreens } from '@/testing/securityScreens'
import { DeleteAccountPage } from './DeleteAccountPage'

const { app, books, button, open, press, setAccount, type } = securityScreens()
const wordHint = 'Please verify by entering “delete”.'

// With no fund password to ask for, Confirm on the page sends at once. The capital letter and the
// trailing space are each refused with the hint, so it appears twice before the success.
it('deletes an unguarded account straight from the page, for the exact word alone', async () => {
  await setAccount({ fundPasswordDigest: '', kyc: null })
  const page = await open(DeleteAccountPage, 'deleteAccountPage')
  expect(screen.queryByText('National Identification Number')).toBeNull()
  for (const word of ['Delete', 'delete ', 'delete']) {
    type(wordHint, word)
    await press('Confirm')
  }
  expect(page.toasts()).toEqual([wordHint, wordHint, 'Delete successful'])
  expect([books().isClosed, Store.login, page.top()]).toEqual([true, false, 'homeTab'])
})

it('waits for what the account asks for', async () => {
  app().exchange.faults.refuse('user/detail')
  await open(DeleteAccountPage, 'deleteAccountPage')
  // Until the guards are known the page cannot tell which fields to show, so nothing may be
  // confirmed.
  expect(button('Confirm')).toBeDisabled()
  app().exchange.faults.allow('user/detail')
  await press('Try again')
  screen.getByText('National Identification Number')
  expect(button('Confirm')).toBeEnabled()
})

it('shows at a second try what it will send, and keeps none of it after the page', async () => {
  await setAccount({ authenticatorCode: '246810' })
  const page = await open(DeleteAccountPage, 'deleteAccountPage')
  type(/from KYC$/, books().identityNumber)
  type(wordHint, 'delete')
  // This Confirm belongs to the page and opens the sheet; the next one belongs to the sheet and
  // sends with the authenticator code still empty.
  await press('Confirm')
  type('Enter your fund password', 'Fund-2026')
  await press('Confirm')
  expect([page.toasts(), Store.login]).toEqual([['Authenticator code error'], true])

  // The sheet closed on sending, so this press opens it again, and the password is still there
  // after the failure.
  await press('Confirm')
  screen.getByDisplayValue('Fund-2026')
  type(/Authenticator/, '246810')
  await press('Confirm')
  expect(books().isClosed).toBe(true)
  expect([VerificationStore.deleteAccount_fundPassword, VerificationStore.deleteAccount_googleCode]).toEqual([
    '',
    '',
  ])
})

it('forgets what was typed when the session expires', async () => {
  await open(DeleteAccountPage, 'deleteAccountPage')
  type(/from KYC$/, books().identityNumber)
  type(wordHint, 'delete')
  await press('Confirm')
  type('Enter your fund password', 'Fund-2026')
  act(() => Store.setLogin(false))
  // The pattern matches a field with at least one character, so an empty list means that each
  // field is blank or gone.
  expect(screen.queryAllByDisplayValue(/./)).toEqual([])
  expect(VerificationStore.isShowDeleteAccountSheet).toBe(false)
})
