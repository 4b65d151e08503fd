/*
 * Checks one rule across the security pages: once the login has ended, the button leads to the
 * login page and no verification sheet opens. Each row brings a form to the point where its button
 * would act and gives that button's label.
 */
import { act } from '@testing-library/react-native'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { Store } from '@/core/Store'
import { securityScreens } from '@/testing/securityScreens'
import { EmailPage } from './contacts/EmailPage'
import { KycPage } from './KycPage'
import { PasskeyPage } from './passkeys/PasskeyPage'
import { FundPage } from './passwords/FundPage'

const { app, open, press, setAccount, type, typeCode } = securityScreens()

it.each([
  [
    'fund password',
    async () => {
      const page = await open(FundPage, 'fundPage', { edit: true })
      type('Enter fund password', 'Fund-2027')
      type('Enter fund password again', 'Fund-2027')
      return page
    },
    'Confirm',
  ],
  [
    'e-mail address',
    async () => {
      const page = await open(EmailPage, 'emailPage', true)
      type('Enter new email address', 'new@mail.test')
      // An address change needs a sent and typed code; without it Confirm would be disabled and
      // the press would prove nothing.
      await typeCode('new@mail.test')
      return page
    },
    'Confirm',
  ],
  [
    'code to a new e-mail address',
    async () => {
      const page = await open(EmailPage, 'emailPage', true)
      type('Enter new email address', 'new@mail.test')
      return page
    },
    'Get code',
  ],
  [
    'identity check',
    async () => {
      // An empty record is neither verified nor under review, so the page offers its button.
      await setAccount({ kyc: {} })
      await app().session.user!.checkKYCStatus()
      return open(KycPage, 'kycPage')
    },
    'Get Verified',
  ],
  ['passkey', () => open(PasskeyPage, 'passkeyPage'), 'Create new passkey'],
])('asks for the login, not for a code, when the session has expired: %s', async (_, openForm, name) => {
  const page = await openForm()
  // The session ends only after the form is filled, so the press itself has to notice it.
  act(() => Store.setLogin(false))
  await press(name)
  expect([page.top(), VerificationStore.visible]).toEqual(['loginPage', false])
})
