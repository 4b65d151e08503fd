/*
 * Drives the send page against an emulated exchange to check its limits and that nothing is sent
 * twice. The tests hold, refuse or lose server answers, then read the fields, the toasts and the
 * receiver's balance. Without a passkey a press opens the verification sheet, which is reached
 * through VerificationStore; the last test gives a passkey and sends from the button itself.
 */
import { act } from '@testing-library/react-native'
import { isPasskeyCall } from '@/auth/verification/VerificationCall'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { navigator } from '@/navigation/route/navigator'
import { emulateSensor, givePasskey } from '@/testing/emulateSensor'
import { field, pick, press, reconnect, settled, shows, type } from '@/testing/formActs'
import { renderScreen, routeProps } from '@/testing/renderScreen'
import { endApp, trader } from '@/testing/startApp'
import { startWallet, type WalletApp } from '@/testing/startWallet'
import { Send } from './Send'

let app: WalletApp
beforeEach(async () => {
  app = await startWallet()
})
afterEach(() => act(() => endApp(app)))

const open = () => renderScreen(<Send {...routeProps('sendPage', { coin: 'USDT' })} />, { route: 'sendPage' })

/** A phone's keyboard puts a blank behind a name that it completes. */
async function fill() {
  await settled()
  type('Receiving Account', 'Ana ')
  type('Amount', '30')
}

it('never shows the limits of an earlier coin', async () => {
  const held = app.exchange.faults.hold('/withdraw/limit')
  open()
  await act(() => held.arrived)
  // The request on hold was made for USDT, so after this switch the minimum must read "--" until
  // there are limits for BTC.
  pick(/^Crypto/, /^BTC/)
  expect(shows('-- BTC')).toBe(true)
  held.release()
  await settled()
  press('Max')
  expect([shows('0.00010000 BTC'), field('Amount').props.value]).toEqual([true, '0.50000000'])
})

it('leaves an amount alone while the limits are unknown, and caps it by the balance', async () => {
  app.exchange.faults.refuse('/withdraw/limit', { status: 500 }, 1)
  open()
  await fill()
  expect([field('Amount').props.value, shows('-- USDT')]).toEqual(['30', true])
  press('Max')
  // With the limit unknown, the balance is the cap, and 99999 becomes 25000.0000. Once
  // reconnecting brings a limit of 100, that is the lower figure and the same entry becomes 100.
  type('Amount', '99999')
  expect(field('Amount').props.value).toBe('25000.0000')
  // The answer names no withdrawMin. useSend reads that as 0, so the "--" of an unknown minimum
  // goes away.
  app.exchange.faults.refuse('/withdraw/limit', { text: '{"code":200,"withdrawMax":100}' })
  await reconnect()
  type('Amount', '99999')
  expect([field('Amount').props.value, shows('-- USDT')]).toEqual(['100', false])
})

it('says that the sheet’s request timed out, and after a late success closes no other screen', async () => {
  const page = open()
  await fill()
  press(/^Send$/)
  await settled()
  const call = VerificationStore.call
  if (!call || isPasskeyCall(call)) throw new Error('The sheet is not open')
  // The blank typed after the name is gone, because useSend trims the receiver.
  expect(call.reqParams).toEqual({
    apiType: 'CREATE_TRANSFER',
    subName: 'Ana',
    currency: 'USDT',
    money: '30',
    remark: '',
  })
  // An error without a failure is told as an unknown outcome, not as a refusal.
  act(() => call.cb('error', undefined))
  act(() => navigator.navigate('faqPage'))
  // The same call reports again after faqPage has covered the form. The success is still told, but
  // leaving the form must not take faqPage away.
  act(() => call.cb('success'))
  expect(page.toasts()).toEqual([
    expect.stringMatching(/^It may have gone through/),
    expect.stringMatching(/^Send: Action completed successfully$/m),
  ])
  expect(page.currentRoute()?.name).toBe('faqPage')
  VerificationStore.hideAndReset()
})

it('sends nothing more before the answer is in, even if the sheet has been closed', async () => {
  const { users } = app.exchange
  const friend = Object.assign(users.create('x'), { nickname: 'Ana' })
  open()
  await fill()
  press(/^Send$/)
  await settled()
  act(() => {
    VerificationStore.setFundPassword('Fund-2026')
    VerificationStore.setCode(users.codes.send('CREATE_TRANSFER', trader.account))
  })
  const held = app.exchange.faults.hold('/user/auth/transfer')
  act(() => void VerificationStore.submit())
  await act(() => held.arrived)
  act(VerificationStore.hideAndReset)
  // Closing the sheet does not end the request, so this press must not open it again while the
  // answer is held.
  press(/^Send$/)
  expect(VerificationStore.visible).toBe(false)
  held.release()
  await settled()
  // One transfer of 30; a second would have made it 60.
  expect(friend.spot.free('USDT').toNumber()).toBe(30)
})

it('sends once for two presses, and shows the new balance when the answer is lost', async () => {
  const friend = Object.assign(app.exchange.users.create('x'), { nickname: 'Ana' })
  emulateSensor()
  await givePasskey(app.user, app.secrets)
  // The transfer is carried out and only its answer is lost, so the receiver gets the coins
  // although the sender sees no success.
  app.exchange.faults.loseAnswer('/user/auth/transfer')
  const page = open()
  await fill()
  press(/^Send$/)
  press(/^Send$/)
  await settled()
  expect(friend.spot.free('USDT').toNumber()).toBe(30)
  expect(page.toasts()).toEqual([expect.stringMatching(/^It may have gone through/)])
  // The 25,000 at the start less the 30 sent: the balance was fetched again although nothing
  // confirmed the transfer.
  expect(shows('Available: 24,970.0000 USDT')).toBe(true)
})
