/*
 * Tests the passkey page from reading its list to creating and removing a passkey, with an
 * emulated sensor where keys are involved. Two cases follow the ways out, to support and to the
 * page for the fund password. The last two press a button twice in a row and count the effects.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Biometrics } from '@/auth/Biometrics'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { biometrics } from '@/platform/biometrics'
import { emulateSensor, givePasskey } from '@/testing/emulateSensor'
import { securityScreens } from '@/testing/securityScreens'
import { PasskeyPage } from './PasskeyPage'

const { app, books, button, open, press, setAccount, settled, type, typeCode } = securityScreens()

it('leads from a forgotten fund password to support', async () => {
  const page = await open(PasskeyPage, 'passkeyPage')
  await press('Create new passkey')
  await press('Forgot fund password')
  await press('Contact Support')
  expect([page.top(), Biometrics.isShowForgotFundPw]).toEqual(['supportPage', false])
})

it('leads to the page that creates a fund password, without which there is no new passkey', async () => {
  await setAccount({ fundPasswordDigest: '' })
  const page = await open(PasskeyPage, 'passkeyPage')
  await press('Create new passkey')
  expect([page.top(), VerificationStore.visible]).toEqual(['fundPage', false])
})

it('offers another try when the list cannot be read', async () => {
  // No allow call follows, so the retry can succeed only because the fault ends after the first
  // read.
  app().exchange.faults.refuse('fido/list', { status: 500 }, 1)
  await open(PasskeyPage, 'passkeyPage')
  fireEvent.press(await screen.findByText('Try again'))
  await screen.findByText(/^Add Passkeys/)
})

it('makes one key pair for a double tap, and no further one right after it', async () => {
  emulateSensor()
  await open(PasskeyPage, 'passkeyPage')
  await press('Create new passkey')
  await typeCode()
  type('Enter fund password', 'Fund-2026')
  // Held in a variable, so that both presses reach the same button even if the first one changes
  // what is on the screen.
  const confirm = button('Confirm')
  fireEvent.press(confirm)
  fireEvent.press(confirm)
  await settled()
  expect(biometrics.createKeys).toHaveBeenCalledTimes(1)
  expect(books().passkeys).toMatchObject([{ publicKey: Biometrics.publicKey }])
  // Pressed again right after the creation, the button must not start another round, so no
  // verification sheet may open.
  await press('Create new passkey')
  expect(VerificationStore.visible).toBe(false)
  // The wait is longer than the library's default of one second, to give the new passkey time to
  // appear in the list.
  await screen.findByText(/^created: \d{4}-/, {}, { timeout: 5000 })
})

it('removes a passkey once for a double tap', async () => {
  emulateSensor()
  await givePasskey(books(), app().secrets)
  const page = await open(PasskeyPage, 'passkeyPage')
  await press('Remove: Phone')
  const remove = button('Remove')
  // One act around both presses keeps React from rendering between them, so disabling the button
  // in a render would come too late to stop the second.
  act(() => {
    fireEvent.press(remove)
    fireEvent.press(remove)
  })
  await settled()
  // A single toast shows that the second press reported neither a success nor a failure.
  expect([books().passkeys, page.toasts()]).toEqual([[], ['Passkey Removed']])
})
