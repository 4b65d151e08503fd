/*
 * Runs SocialFlow against a test exchange and checks what the user ends up with: the session, the
 * toasts, the open sheet and the navigation. Each test starts a fresh app and a fresh flow, then
 * plays a provider's answer through `arrive`. Tests that need a sheet go on with `typeCode` and
 * `handleSubmit`. Answers that the exchange wouldn't give by itself are injected as faults.
 */
import Toast from 'react-native-toast-message'
import { initI18n } from '@/core/language/initI18n'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { sendCode } from '@/testing/sendCode'
import { soon } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { yiDunImageVerify } from '../captcha/yiDunImageVerify'
import { SocialFlow } from './SocialFlow'
import { ThirdParty, ThirdPartyStore } from './ThirdParty'

let app: Awaited<ReturnType<typeof startApp>>
let flow: SocialFlow
const toast = jest.spyOn(Toast, 'show').mockImplementation(() => {})
/**
 * The navigator spies have no mock implementation, so the real navigation still takes place while
 * its calls are recorded.
 */
const goBack = jest.spyOn(navigator, 'goBack')
const replace = jest.spyOn(navigator, 'replace')
const lastToast = () => toast.mock.lastCall?.[0].text1
const books = () => app.exchange.users.all[0]!

beforeEach(async () => {
  // The spies outlive a single test. mockClear forgets their calls but keeps the silent
  // implementation of Toast.show.
  for (const spy of [toast, goBack, replace]) spy.mockClear()
  await initI18n('en-US')
  app = await startApp()
  yiDunImageVerify.setIsNedun(false)
  flow = new SocialFlow()
})
afterEach(() => endApp(app))

/**
 * The arguments choose the branch of the flow: an address leads to submission, an empty address
 * with an id to the lookup, and two empty strings to the permission message.
 */
const arrive = (email: string, userID = 'id-1') =>
  flow.thirdPartyCallback({ userID, email, accessToken: `token:${email}`, userName: 'Ana' }, 'GOOGLE')
const answerOnce = (path: string, answer: object) =>
  app.exchange.faults.refuse(path, { text: JSON.stringify(answer) }, 1)

/**
 * Expects an open sheet, since the address goes into its proof. The code is read from the exchange
 * only after both promises have ended, because it must have been issued by then.
 */
async function typeCode(email: string) {
  flow.proof.setEmail(email)
  await Promise.all([flow.proof.handleCode(), sendCode(app.exchange)])
  flow.proof.setVerify(app.exchange.users.codes.last(email) ?? '')
}

it('registers a stranger, and leads on to the fund password and the invitation code', async () => {
  await arrive('ana@mail.test')
  expect(app.session.user?.email).toBe('ana@mail.test')
  expect(ThirdParty).toMatchObject({ googleName: 'Ana', isNewRegister: true, isFrom3Party: true })
  expect(replace.mock.calls).toEqual([['fundPage', { edit: false, initial: true }]])
  // A second store stands for the next start of the app. It loads the kept names asynchronously,
  // hence the wait.
  const afterRestart = new ThirdPartyStore()
  await soon(() => afterRestart.googleName === 'Ana')
  app.session.logout()
  expect(ThirdParty.googleName).toBe('')
})

// The last two rows force result codes 201 and 204, which must sign in just like the exchange's
// own answer and must not mark the user as new.
it.each([
  ['with its address', trader.account, undefined],
  ['without an address', '', undefined],
  ['that the server calls ready', trader.account, 201],
  ['that the server calls existing', trader.account, 204],
])('signs in a linked account %s', async (_, email, code) => {
  books().social.GOOGLE = 'id-1'
  if (code) answerOnce('third-submit', { code })
  await arrive(email)
  expect([lastToast(), app.session.user?.userId]).toEqual(['Login successful', books().id])
  expect([ThirdParty.isNewRegister, goBack.mock.calls.length]).toEqual([false, 1])
})

it('asks for a first fund password only when the record says that there is none', async () => {
  books().social.GOOGLE = 'id-1'
  // With the user's record lost, the flow falls back on isNewRegister. That is false for this
  // linked account, so it goes back instead of opening the fund password page.
  app.exchange.faults.loseAnswer('user/detail', 2)
  await arrive(trader.account)
  expect([Store.login, replace.mock.calls, goBack.mock.calls.length]).toEqual([true, [], 1])
})

it.each(['third-submit', 'third-uuid-is-bind', 'user_login_check'])(
  'shows a refusal and a failure of %s, and takes no unclear answer at its word',
  async (path) => {
    answerOnce(path, { code: 500, message: 'Not today' })
    await arrive('ana@mail.test')
    expect(lastToast()).toBe('Not today')
    // An answer that has no code counts as a failure, even though its message reads "Success".
    answerOnce(path, { message: 'Success' })
    await arrive('ana@mail.test')
    expect(lastToast()).toMatch(/^An error has occurred/)
    app.exchange.faults.loseAnswer(path)
    await arrive('ana@mail.test')
    expect([lastToast(), Store.login]).toEqual([expect.stringMatching(/^Network anomaly/), false])
  },
)

it('goes from a typed address that has an account to its verification, and links it', async () => {
  await arrive('')
  await typeCode(trader.account)
  await flow.handleSubmit()
  // The address is carried over to the second sheet, but the code is emptied: the verification
  // needs a code of its own.
  expect(flow.proof).toMatchObject({ sheet: 'verify', email: trader.account, verify: '' })
  flow.proof.close()
  await arrive('')
  expect(flow.proof).toMatchObject({ sheet: 'link', email: trader.account })
  await typeCode(trader.account)
  await flow.handleSubmit()

  await typeCode(trader.account)
  // Keeps the issued code so that it can be put back after the wrong one has been tried.
  const { verify } = flow.proof
  flow.proof.setVerify('12345')
  await flow.handleSubmit()
  expect(flow.proof.errMsg).toBe('The code is incorrect, please try again')
  flow.proof.setVerify(verify)
  const bind = jest.spyOn(app.session, 'bindThird')
  // Two submissions at once stand for a double tap; only one of them may reach the server.
  await Promise.all([flow.handleSubmit(), flow.handleSubmit()])
  expect(bind).toHaveBeenCalledTimes(1)
  expect([books().social.GOOGLE, Store.login, flow.proof.sheet]).toEqual(['id-1', true, null])
})

it('submits no other address than the one that got the code', async () => {
  await arrive('')
  await typeCode('ana@mail.test')
  const submit = jest.spyOn(app.session, 'submitThird')
  flow.proof.setEmail('victim@mail.test')
  await flow.handleSubmit()
  expect([flow.proof.errMsg, submit.mock.calls]).toEqual(['Get a code for this email address first', []])
  // Going back to the address that got the code is enough; the code needn't be typed again.
  flow.proof.setEmail('ana@mail.test')
  await flow.handleSubmit()
  expect(app.session.user?.email).toBe('ana@mail.test')
})

it('counts wrong codes down and ends at the fifth', async () => {
  await arrive('')
  await typeCode('ana@mail.test')
  flow.proof.setVerify('12345')
  // Submission 1 leaves 5 - 1 = 4 tries and submission 4 leaves 1. The fifth closes the sheet and
  // opens the dialog instead.
  for (const left of [4, 3, 2, 1]) {
    await flow.handleSubmit()
    expect(flow.proof.errMsg).toContain(`You have ${left} more`)
  }
  await flow.handleSubmit()
  expect([flow.proof.sheet, flow.dialogVisible, Store.login]).toEqual([null, true, false])
})

it('checks again, without the token, an account that was linked meanwhile', async () => {
  await arrive('')
  await typeCode('ana@mail.test')
  // The link appears after the code was sent, so submitting meets an account that is already
  // linked and the flow looks it up again.
  books().social.GOOGLE = 'id-1'
  const login = jest.spyOn(app.session, 'loginThird')
  await flow.handleSubmit()
  expect(login.mock.calls).toEqual([[{ username: trader.account, thirdUuid: 'id-1', thirdSource: 'GOOGLE' }]])
  expect(Store.login).toBe(true)
})

it('says so when the provider has told nothing', async () => {
  await arrive('', '')
  expect(lastToast()).toBe('GOOGLE permission denied')
})
