/*
 * Adds to the sign-in the account requests that need no session of their own, each with the shape
 * its answer is checked against. They run along three paths. Most go through `ask`, which leaves
 * the judgement of the answer to the caller; the captcha requests go through `captcha`, which
 * throws when the answer has no code; and e-mail and SMS codes go through `sendCode`, which
 * returns the check for the typed code together with the answer.
 */
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { ConnectOptions } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { task } from '../user/answers'
import {
  captchaIdAnswer,
  captchaKindAnswer,
  codeCheckAnswer,
  invitationAnswer,
  linkAnswer,
  twitterAnswer,
} from './answers'
import { SignIn } from './SignIn'

const paths = apiPaths.user

/** Whom a code goes to, and the proof that a person asked for it: a read picture or the captcha service's word. */
type CodeFields = {
  type?: string
  account?: string | null
  countryCode?: number | string
  vHash?: string
  vCode?: string
  NECaptchaValidate?: string
}
/**
 * Takes the code that the user typed. Resolves when the server accepts it and throws otherwise.
 */
type Check = (code: string) => Promise<is.Reply>

type Third = { thirdUuid: string; thirdSource: string; thirdToken?: string }
export type ThirdSubmission = Third & { email: string; thirdTerminal: string }
/**
 * The account, e-mail and phone may each be missing or null; the caller passes what it has.
 */
export type ThirdBinding = Third & { thirdTerminal: string } & Partial<
    Record<'account' | 'email' | 'phone', string | null>
  >

/** What the server answers without a session: codes, social accounts, captchas, tasks. */
export class AccountRequests extends SignIn {
  /** Sends a code by e-mail. Resolves with the answer and the check for a typed code. */
  sendEmail({ type, account = this.user?.email, vHash, vCode, NECaptchaValidate }: CodeFields) {
    // The first address sends the code and the second checks it. Both must belong to the same
    // channel.
    return this.sendCode(
      [paths.sendEmail, paths.verifyEmail],
      { type, account, vHash, vCode },
      NECaptchaValidate,
    )
  }

  /**
   * The signed-in user's phone stands in only when no account is passed. An explicit null isn't
   * replaced and ends in the error of `sendCode`.
   */
  sendSMS({ type, account = this.user?.phone, countryCode, vHash, vCode, NECaptchaValidate }: CodeFields) {
    const fields = { type, account, countryCode, vHash, vCode }
    return this.sendCode([paths.sendSMS, paths.verifySMS], fields, NECaptchaValidate)
  }

  bindThird({ account, email, phone, thirdUuid, thirdSource, thirdTerminal, thirdToken }: ThirdBinding) {
    // The fields are picked one by one, so further properties of the caller's object are not sent.
    const data = { account, email, phone, thirdUuid, thirdSource, thirdTerminal, thirdToken }
    return this.ask(paths.bindThird, is.reply, data)
  }

  submitThird({ email, thirdUuid, thirdSource, thirdTerminal, thirdToken }: ThirdSubmission) {
    return this.ask(paths.submitThird, is.reply, { email, thirdUuid, thirdSource, thirdTerminal, thirdToken })
  }

  isThirdUuidBind({ thirdUuid, thirdSource, thirdToken }: Third) {
    return this.ask(paths.isThirdUuidBind, linkAnswer, { thirdUuid, thirdSource, thirdToken })
  }

  checkInvitationCode({ ru }: { ru: string }) {
    return this.ask(paths.checkInvitationCode, invitationAnswer, { ru })
  }

  /** Resolves with a text: "redirect:" and the address where the user signs in. */
  isTwitterBind({ envType }: { envType: string }): Promise<string> {
    // The environment goes into the address and there is no body. `isResText` goes with the plain
    // text that is expected in place of JSON.
    return this.ask(`${paths.isTwitterBind}?envType=${envType}`, is.text, undefined, { isResText: true })
  }

  twitterOauthCallback({
    envType,
    oauthToken,
    oauthVerifier,
  }: {
    envType: string
    oauthToken: string
    oauthVerifier: string
  }) {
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

  /** Whether an account needs its authenticator's code: the user's e-mail (1) or phone, or the one given. */
  isVerifyGoogle({ account: given, type }: { account?: string; type?: number }) {
    // A type that isn't 0 wins over a given account. The account is then looked up in the user
    // store, and is undefined when nobody is signed in.
    const account = type ? this.user?.accountOn(type) : given
    return this.req.connect({
      url: paths.isVerifyGoogle,
      type: 'POST',
      data: { account },
      answer: is.data(is.flag),
    })
  }

  /** The address where the user proves who they are. */
  async getKycDomain(): Promise<string> {
    // The address depends on the platform that the app runs on.
    const url = `${paths.kycAuto}/${Storage.getPlatformOs()}`
    const { data } = await this.req.connect({ url, answer: is.data(is.record({ link: is.text })) })
    return data.link
  }

  getTaskList() {
    return this.req.connect({ url: paths.taskList, answer: is.data(is.rows(task)) })
  }

  /** For callers that read the answer's `code` themselves. */
  private ask<Answer>(
    url: string,
    answer: is.Shape<Answer>,
    data?: Fields,
    options?: Partial<ConnectOptions>,
  ) {
    // The options come after the defaults and can override them, but `answer` comes last, so the
    // shape passed to `ask` always holds.
    return this.req.connect({ url, type: 'POST', data, animate: true, ignore: true, ...options, answer })
  }

  private async captcha<Answer extends { code?: unknown }>(options: ConnectOptions<Answer>) {
    const answer = await this.req.connect(options)
    // What is thrown is a list with a message key, not an Error, so a handler can't read a
    // `message` from it.
    if (!answer.code) throw ['error.verify_fail']
    return answer
  }

  private async sendCode(
    [sendTo, checkAt]: [string, string],
    fields: CodeFields,
    NECaptchaValidate?: string,
  ): Promise<[is.Reply, Check]> {
    const { type, account } = fields
    // Stops before anything is sent, for instance when no account was given and nobody is signed
    // in.
    if (!account) throw ['error.userInfo']
    // The field is left out altogether when there is no captcha proof, as spreading an undefined
    // or empty value adds nothing.
    const data = { ...fields, ...(NECaptchaValidate && { NECaptchaValidate }) }
    const answer = await this.req.connect({
      url: sendTo,
      type: 'POST',
      data,
      animate: true,
      answer: is.reply,
    })
    // Remembers the account and type that the code was sent for, so the check still fits them if
    // the form or the user changes in between. The country code is not part of the check.
    const check = async (code: string) => {
      const fields = { account, type, code }
      const checked = await this.req.connect({
        url: checkAt,
        type: 'POST',
        data: fields,
        animate: true,
        answer: codeCheckAnswer,
      })
      // The request can succeed and still say that the code is wrong, so the flag in the answer
      // decides.
      if (!checked.check) throw ['error.verify_fail']
      return checked
    }
    return [answer, check]
  }
}
