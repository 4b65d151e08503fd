/*
 * Joins the sign-in session to the stores that exist for the signed-in user, and sends the account
 * requests that work without one. Sign-ins are turned into fields and handed to `Session`, which
 * calls back to open the stores, drop them, recall the user or register for pushes. All changes of
 * stores go through `put`, which disposes the old store before the new one takes its place. The
 * remaining requests go out through `ask`, `captcha` or `connect` itself, and differ in who judges
 * the answer's code.
 */
import { makeObservable, observableRef, runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { ConnectOptions, Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import { Agent } from './Agent'
import { ComplexReq, type Input } from './ComplexReq'
import { DailyProfit } from './DailyProfit'
import { Earn } from './earn/Earn'
import { Payment } from './Payment'
import {
  captchaIdAnswer,
  captchaKindAnswer,
  invitationAnswer,
  linkAnswer,
  type SignedIn,
  thirdAnswer,
  twitterAnswer,
} from './session/answers'
import {
  type Credentials,
  type PasskeyCredentials,
  passkeyFields,
  passwordFields,
} from './session/loginFields'
import { Session } from './session/Session'
import { type CodeFields, sendCode } from './session/sendCode'
import {
  type PasswordReset,
  type Registration,
  sendPasswordReset,
  sendRegistration,
} from './session/signUpRequests'
import { task } from './user/answers'
import { User } from './user/User'
import { Wallet } from './wallet/Wallet'

const paths = apiPaths.user

/**
 * What `put` may replace. It calls `dispose` on whatever stood under the name, so a store added
 * here needs that method.
 */
type Stores = Pick<UserSystem, 'user' | 'wallet' | 'agent' | 'payment' | 'dailyProfit' | 'earn'>

/** An account at a social network or another sign-in provider. */
type SocialAccount = { thirdUuid: string; thirdSource: string; thirdToken?: string }
type ThirdSubmission = SocialAccount & { email: string; thirdTerminal: string }
type ThirdBinding = SocialAccount & { thirdTerminal: string } & Partial<
    Record<'account' | 'email' | 'phone', string | null>
  >
type TwitterCallback = { envType: string; oauthToken: string; oauthVerifier: string }

/** The account: signing in and out, the signed-in user's stores, and the requests that need no session. */
export class UserSystem {
  user: User | null = null
  wallet: Wallet | null = null
  agent: Agent | null = null
  payment: Payment | null = null
  dailyProfit: DailyProfit | null = null
  earn: Earn | null = null

  readonly register = new ComplexReq<Registration>({
    type: 'REGISTER',
    // `this.req` is read inside the function, at the time of the call, because field initialisers
    // may run before the constructor's parameter is assigned.
    request: (data) => sendRegistration(this.req, data),
    // Signs in with the details just registered. The caller's promise waits for that, and rejects
    // if the sign-in fails even though the registration itself went through.
    after: ({ data: { account, password, countryCode }, resolve, reject }) =>
      this.login({ account, password, countryCode }).then(() => resolve(), reject),
  })
  readonly forgotPassword = new ComplexReq<PasswordReset>({
    type: 'FORGOT_PASSWORD',
    request: (data) => sendPasswordReset(this.req, data),
  })
  readonly bindThirdOTP = this.linking('BIND_THIRD_LOGIN', (data: ThirdBinding) => this.bindThird(data))
  readonly submitThirdOTP = this.linking('BIND_THIRD_REGISTER', (data: ThirdSubmission) =>
    this.submitThird(data),
  )

  private readonly session: Session

  constructor(private readonly req: Req) {
    // The callbacks look up `this.user` and the stores when they are called, so they act on the
    // present user and do nothing to recall one when there is none.
    this.session = new Session(req, {
      openStores: () => this.openStores(),
      dropStores: () => this.dropStores(),
      recallUser: () => this.user?.recall(),
      registerForPushes: () => this.regFcmToken(),
    })
    // Only the references are observed: screens react when a store is replaced, while what changes
    // inside a store is that store's own matter. The getters below are not cached and are worked
    // out at each read.
    makeObservable(this, {
      user: observableRef,
      wallet: observableRef,
      agent: observableRef,
      payment: observableRef,
      dailyProfit: observableRef,
      earn: observableRef,
    })
  }

  // The session

  get loginKey() {
    return this.session.loginKey
  }

  get tokenKey() {
    return this.session.tokenKey
  }

  /** The last run left a session, and the server has yet to say whether it is still valid. */
  get isRestoring() {
    return this.session.isRestoring && !Store.login
  }

  /** The same until the first answer or failure. After a failure the user may use the app as a guest meanwhile. */
  get isConfirming() {
    return this.isRestoring && !this.session.confirmation.hasFailed
  }

  recallSession() {
    return this.session.recall()
  }

  start() {
    return this.session.start()
  }

  stop() {
    this.session.stop()
  }

  login(credentials: Credentials) {
    return this.session.signIn(passwordFields(credentials))
  }

  login_yidun({ NECaptchaValidate, ...credentials }: Credentials & { NECaptchaValidate: string }) {
    // The captcha token is kept apart from the credentials and added after they have been turned
    // into fields.
    return this.session.signIn({ ...passwordFields(credentials), NECaptchaValidate })
  }

  login_passkey(credentials: PasskeyCredentials) {
    return this.session.signIn(passkeyFields(credentials), true)
  }

  loginThird({ username, thirdUuid, thirdSource, thirdToken }: SocialAccount & { username: string }) {
    return this.session.signInThird({ username, thirdUuid, thirdSource, thirdToken })
  }

  setLogin(user: SignedIn) {
    return this.session.setLogin(user)
  }

  logout() {
    this.unRegFcmTokenAndLogout()
  }

  unRegFcmTokenAndLogout() {
    return this.session.end({ withPushToken: true })
  }

  /** Signs out and leaves the push token registered. */
  logout_ori() {
    this.session.end({ withPushToken: false })
  }

  async regFcmToken(): Promise<void> {
    // Without a stored token nothing is sent and the promise still resolves.
    const token = Storage.getFcmToken()
    if (token) await this.req.connect({ url: paths.fcmRegToken, type: 'POST', data: { token } })
  }

  // Each store repeats its first loads by itself. A new one would drop the answers that are on their way.

  reloadWallet() {
    if (this.wallet) this.wallet.update()
    else this.put({ wallet: new Wallet(this.req) })
  }

  reloadPayment() {
    // A new `Payment` loads its supports in its constructor, so only the existing one has to be
    // told.
    if (this.payment) this.payment.supports.load()
    else this.put({ payment: new Payment(this.req) })
  }

  // Codes, social accounts, captchas and tasks

  /** Sends a code by e-mail. Resolves with the answer and a function that checks the typed code. */
  sendEmail({ type, account = this.user?.email, vHash, vCode, NECaptchaValidate }: CodeFields) {
    // The user's own address stands in only when `account` is undefined; a guest has to give one.
    // The first path sends the code, the second checks it.
    const fields = { type, account, vHash, vCode }
    return sendCode(this.req, [paths.sendEmail, paths.verifyEmail], fields, NECaptchaValidate)
  }

  sendSMS({ type, account = this.user?.phone, countryCode, vHash, vCode, NECaptchaValidate }: CodeFields) {
    const fields = { type, account, countryCode, vHash, vCode }
    return sendCode(this.req, [paths.sendSMS, paths.verifySMS], fields, NECaptchaValidate)
  }

  bindThird({ account, email, phone, thirdUuid, thirdSource, thirdTerminal, thirdToken }: ThirdBinding) {
    // Picks the fields by name, so that anything else on the caller's object stays out of the
    // request.
    const data = { account, email, phone, thirdUuid, thirdSource, thirdTerminal, thirdToken }
    return this.ask(paths.bindThird, thirdAnswer, data)
  }

  submitThird({ email, thirdUuid, thirdSource, thirdTerminal, thirdToken }: ThirdSubmission) {
    return this.ask(paths.submitThird, thirdAnswer, {
      email,
      thirdUuid,
      thirdSource,
      thirdTerminal,
      thirdToken,
    })
  }

  isThirdUuidBind({ thirdUuid, thirdSource, thirdToken }: SocialAccount) {
    return this.ask(paths.isThirdUuidBind, linkAnswer, { thirdUuid, thirdSource, thirdToken })
  }

  checkInvitationCode({ ru }: { ru: string }) {
    return this.ask(paths.checkInvitationCode, invitationAnswer, { ru })
  }

  /** Resolves with a text: "redirect:" and the address where the user signs in. */
  isTwitterBind({ envType }: { envType: string }): Promise<string> {
    // The environment travels in the query and there is no body. The answer is bare text, so
    // `isResText` has to go with `is.text`.
    return this.ask(`${paths.isTwitterBind}?envType=${envType}`, is.text, undefined, { isResText: true })
  }

  twitterOauthCallback({ envType, oauthToken, oauthVerifier }: TwitterCallback) {
    return this.ask(paths.twitterOauthCallback, twitterAnswer, { envType, oauthToken, oauthVerifier })
  }

  verifyYiDunCaptcha(token: string) {
    const data = { NECaptchaValidate: token }
    return this.captcha({
      url: paths.verifyYiDunCaptcha,
      type: 'POST',
      data,
      animate: true,
      answer: is.reply,
    })
  }

  getYiDunCaptchaId() {
    return this.captcha({ url: paths.getYiDunCaptchaId, type: 'POST', answer: captchaIdAnswer })
  }

  checkYiDunCaptchaisAvailable() {
    return this.captcha({ url: paths.checkYiDunCaptchaisAvailable, answer: captchaKindAnswer })
  }

  /** Whether an account needs an authenticator code. With `type` it is the user's own: 1 the e-mail, else the phone. */
  isVerifyGoogle({ account: given, type }: { account?: string; type?: number }) {
    // `type` wins over a given account: with type 2 and somebody else's address, the question is
    // still about the user's own phone. Without a type, or with 0, the given account is used.
    const account = type ? this.user?.accountOn(type) : given
    return this.req.connect({
      url: paths.isVerifyGoogle,
      type: 'POST',
      data: { account },
      answer: is.data(is.flag),
    })
  }

  /** The address of the identity check. */
  async getKycDomain(): Promise<string> {
    const url = `${paths.kycAuto}/${Storage.getPlatformOs()}`
    const { data } = await this.req.connect({ url, answer: is.data(is.record({ link: is.text })) })
    return data.link
  }

  getTaskList() {
    return this.req.connect({ url: paths.taskList, answer: is.data(is.list(task)) })
  }

  private linking<Fields extends Input>(type: string, request: (data: Fields) => Promise<is.Reply>) {
    return new ComplexReq({
      type,
      request,
      after: ({ result, resolve }) => {
        // The caller gets the answer first and does not wait for the user's details to be brought
        // up to date. For a guest there are none, and the second step does nothing.
        resolve(result)
        this.user?.keepUpdate()
      },
    })
  }

  /**
   * Each store is put in place before the next is built, so observers may see some of them while
   * others are still null. Building may already send requests, as `Payment` does.
   */
  private openStores() {
    const { req } = this
    this.put({ user: new User(req) })
    this.put({ wallet: new Wallet(req) })
    this.put({ agent: new Agent(req) })
    this.put({ payment: new Payment(req) })
    this.put({ dailyProfit: new DailyProfit(req) })
    this.put({ earn: new Earn(req) })
  }

  private dropStores() {
    // One call clears all six in a single action, so observers never see only part of them gone.
    this.put({ user: null, wallet: null, agent: null, payment: null, dailyProfit: null, earn: null })
  }

  private put(stores: Partial<Stores>) {
    // Goes by the keys, so null counts as a replacement and unnamed stores stay: `{ wallet }`
    // leaves the other five alone. Disposal comes before the assignment, while the old store can
    // still be reached; afterwards its late answers would have nobody to stop them.
    for (const name of Object.keys(stores) as (keyof Stores)[]) this[name]?.dispose()
    runInAction(() => Object.assign(this, stores))
  }

  /** For callers that read the answer's `code` themselves. */
  private ask<Answer>(
    url: string,
    answer: is.Shape<Answer>,
    data?: Fields,
    options?: Partial<ConnectOptions>,
  ) {
    // `ignore` lets answers with a failure code resolve, such as 500 for an unknown invitation
    // code. `options` follow the defaults and can override them; `answer` comes last, so the shape
    // that gives the result its type cannot be replaced.
    return this.req.connect({ url, type: 'POST', data, animate: true, ignore: true, ...options, answer })
  }

  private async captcha<Answer extends { code?: unknown }>(options: ConnectOptions<Answer>) {
    const answer = await this.req.connect(options)
    // A missing code or 0 is a failure here. It is thrown as a list of message keys; a request
    // that fails by itself rejects with its own reason.
    if (!answer.code) throw ['error.verify_fail']
    return answer
  }
}
