/*
 * Runs the e-mail page and the phone page through binding and changing, and through what can go
 * wrong on the way: missing data, wrong codes, an expired session, and edits made while a request
 * is under way. The first group holds for both kinds, and the later tests use one kind each.
 * Results are read from the server's books, the toasts, and whether the captcha or the
 * verification sheet has opened.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { ImgVerify } from '@/auth/captcha/ImgVerify'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { emulateSensor, givePasskey } from '@/testing/emulateSensor'
import { reconnect } from '@/testing/formActs'
import { securityScreens } from '@/testing/securityScreens'
import { sendCode } from '@/testing/sendCode'
import { EmailPage } from './EmailPage'
import { PhonePage } from './PhonePage'

const { app, books, button, open, press, setAccount, settled, signInWithout, type, typeCode } =
  securityScreens()
const emailHint = 'Enter new email address'

/**
 * Each entry tells how to open its page, type an address and read the bound one, so the same tests
 * can run for both kinds.
 */
const twins = [
  {
    kind: 'an e-mail address',
    openPage: (isChange: boolean) => open(EmailPage, 'emailPage', isChange),
    // The space at the end must not reach the server.
    typeAddress: () => type(emailHint, 'new@mail.test '),
    bound: () => books().email,
    address: 'new@mail.test',
    without: { email: '' },
  },
  {
    kind: 'a phone number',
    openPage: (isChange: boolean) => open(PhonePage, 'phonePage', isChange),
    // The space and the dash must go, and the dialling code 55 must come in front, which makes
    // 5521912345678.
    typeAddress: () => type('Enter new phone number', '21 91234-5678'),
    bound: () => books().fullPhone,
    address: '5521912345678',
    without: { phone: '' },
  },
]

describe.each(twins)('$kind', ({ openPage, typeAddress, bound, address, without }) => {
  it('is bound with the code that reaches it', async () => {
    await setAccount(without)
    const page = await openPage(false)
    typeAddress()
    // The first confirmation opens the sheet that asks for the code, and the second one sends it.
    await press('Confirm')
    await typeCode(address)
    await press('Confirm')
    expect([bound(), page.top()]).toEqual([address, 'homeTab'])
  })

  it('is changed with a code to the new one, a code to the old one and the fund password', async () => {
    // Read before the change, since `bound()` gives the new address afterwards.
    const old = bound()
    const page = await openPage(true)
    typeAddress()
    // This code proves the new address on the page itself. The sheet opens after the confirmation
    // and asks for the old address's code and the fund password.
    await typeCode(address)
    await press('Confirm')
    await typeCode(old)
    type(/fund password$/, 'Fund-2026')
    await press('Confirm')
    // The account must no longer be found under its old address.
    expect([bound(), app().exchange.users.named(old), page.top()]).toEqual([address, undefined, 'homeTab'])
  })

  it('is not kept for whoever signs in after an expired session', async () => {
    await openPage(true)
    typeAddress()
    expect(screen.queryAllByDisplayValue(/^(new@|219)/)).toHaveLength(1)
    // The session ends and starts again while the page is open, and the field must come back
    // empty.
    act(() => Store.setLogin(false))
    act(() => Store.setLogin(true))
    expect(screen.queryAllByDisplayValue(/^(new@|219)/)).toEqual([])
  })

  it('is changed by passkey', async () => {
    emulateSensor()
    // With a passkey neither a code to the old address nor the fund password is typed.
    await givePasskey(books(), app().secrets)
    const page = await openPage(true)
    typeAddress()
    await typeCode(address)
    await press('Confirm')
    expect([bound(), page.top()]).toEqual([address, 'homeTab'])
  })
})

it('asks for a dialling code that has not come, and takes the number when it has', async () => {
  const toast = 'Select Country Code'
  // Without the country list the form has a number but no dialling code.
  app().exchange.faults.refuse('country/list')
  const page = await open(PhonePage, 'phonePage', false)
  type('Enter new phone number', '21912345678')
  await press('Get code')
  expect([page.toasts(), ImgVerify.visible]).toEqual([[toast], false])

  // An account without a phone number gets to the sheet through the confirmation alone, so the
  // same gap is checked on that path too.
  await setAccount({ phone: '' })
  await press('Confirm')
  expect([page.toasts(), VerificationStore.visible]).toEqual([[toast, toast], false])
  app().exchange.faults.allow('country/list')
  // The list is read again after reconnecting. The number typed before is still there, so
  // confirming is enough.
  await reconnect()
  await press('Confirm')
  expect(VerificationStore.visible).toBe(true)
})

// Changing an address needs both a fund password and a verified identity. Either one missing must
// show before the captcha opens.
it.each([
  [{ fundPasswordDigest: '' }, 'Kindly set your fund password before updating your email.'],
  [{ kyc: { kyc3Status: 0 } }, 'Kindly verify your identity before updating your email.'],
])('sends no code for %j', async (record, toast) => {
  await setAccount(record)
  const page = await open(EmailPage, 'emailPage', true)
  type(emailHint, 'new@mail.test')
  await press('Get code')
  expect([page.toasts(), ImgVerify.visible]).toEqual([[toast], false])
})

it('reads a lost identity record again before it sends a code', async () => {
  await signInWithout('lastKyc')
  const page = await open(EmailPage, 'emailPage', true)
  type(emailHint, 'new@mail.test')
  await press('Get code')
  // An identity that could not be read must not be reported as unverified, so the message speaks
  // of the network.
  expect([page.toasts(), ImgVerify.visible]).toEqual([[expect.stringMatching(/^Network anomaly/)], false])
  app().exchange.faults.allow('lastKyc')
  // The second press reads the record again, without leaving the page.
  await press('Get code')
  expect(ImgVerify.visible).toBe(true)
})

it('refuses an address that is too long, and a wrong code', async () => {
  const page = await open(EmailPage, 'emailPage', true)
  type(emailHint, 'new@mail.test')
  type(emailHint, `${'a'.repeat(41)}@mail.test`)
  expect(page.toasts()).toEqual(['Character Limit: 50 Characters'])
  await typeCode('new@mail.test')
  type(/verification code$/, '1')
  await press('Confirm')
  expect([page.toasts().at(-1), VerificationStore.visible]).toEqual([
    expect.stringMatching(/incorrect/),
    false,
  ])
})

it('binds instead of changing when a link has opened it', async () => {
  // `Object()` gives an empty object, which is truthy but not `true`, so the page takes it as
  // binding.
  await open(EmailPage, 'emailPage', Object())
  screen.getByText('Change email')
  type(emailHint, 'new@mail.test')
  await typeCode('new@mail.test')
  await press('Confirm')
  expect(VerificationStore.call?.reqObj.type).toBe('BIND_EMAIL')
})

it('lets no code count for an address that was typed while it was sent', async () => {
  await open(EmailPage, 'emailPage', true)
  type(emailHint, 'new@mail.test')
  await press('Get code')
  // The address changes between the request for a code and its sending. Even the right code for
  // the first address must then leave the button disabled.
  type(emailHint, 'other@mail.test')
  await act(() => sendCode(app().exchange))
  type(/verification code$/, app().exchange.users.codes.last('new@mail.test')!)
  expect(button('Confirm')).toBeDisabled()
})

describe('while the code is checked', () => {
  // Runs `meanwhile` while the check of the code is under way. The hold must be set before the
  // press, and `arrived` awaited before `meanwhile`, or the change could come before the request.
  async function checkWhile(meanwhile: () => void) {
    await open(EmailPage, 'emailPage', true)
    type(emailHint, 'new@mail.test')
    await typeCode('new@mail.test')
    const held = app().exchange.faults.hold('checkEmail')
    fireEvent.press(button('Confirm'))
    await act(() => held.arrived)
    act(meanwhile)
    held.release()
    await settled()
  }

  it('keeps to the address that the code proves', async () => {
    // The sheet must carry the address that was checked, not the one typed since.
    await checkWhile(() => type(emailHint, 'other@mail.test'))
    expect(VerificationStore.call?.reqParams.email).toBe('new@mail.test')
  })

  it('opens no sheet over another screen', async () => {
    // The user has left the page before the check ends, so its success must not open the sheet
    // there.
    await checkWhile(() => navigator.navigate('about'))
    expect(VerificationStore.visible).toBe(false)
  })
})
