/*
 * Carries a provider's answer through the server's checks to a signed-in session. With an e-mail
 * address the account is submitted at once; without one it is looked up, and an unlinked account
 * opens the link sheet. `proof` holds the open sheet with its account and address, and its
 * submissions come back to `link` or `bind`. What these two return is the sheet's error text, and
 * nothing means there is none to show. Each successful path ends in `commonLogin`, which signs in,
 * closes the sheet and navigates.
 */
import i18next from 'i18next'
import { makeAutoObservable } from 'mobx'
import { Core } from '@/core/Core'
import { logEvent } from '@/core/device/logEvent'
import { failureMessage } from '@/core/net/failureMessage'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import type { ProviderResult } from '@/platform/socialSignIn'
import { VerificationStore } from '../verification/VerificationStore'
import { EmailProof, type SocialAccount } from './EmailProof'
import { type Source, ThirdParty, thirdTerminal } from './ThirdParty'

/** The account check's result code for a social account that is already linked to a user. */
const linked = 101
const maxAttempts = 5

/**
 * Looked up at each use, so the flow doesn't hold on to an earlier user object.
 */
const session = () => Core.Launcher.user
const toastRefusal = ({ message }: { message?: string }) => message && toastMsgShow(message)

/** Turns what a provider says into a signed-in user. It lives as long as the page that offers the providers. */
export class SocialFlow {
  readonly proof = new EmailProof()
  /** The dialog shown after too many wrong codes. */
  dialogVisible = false
  /** Counts the link sheet's submissions; closing the sheet doesn't reset it. */
  private verifyCount = 1
  /**
   * Kept from the provider's answer because the name is stored only after the login, which may
   * come several sheet submissions later.
   */
  private thirdUserName = ''
  private isPageOpen = true

  constructor() {
    // autoBind lets handleSubmit and handleDialogClose be passed as plain props, and `bind` and
    // `link` be handed to the proof without losing `this`.
    makeAutoObservable(this, { proof: false }, { autoBind: true })
  }

  setIsPageOpen(isOpen: boolean) {
    this.isPageOpen = isOpen
  }

  async thirdPartyCallback({ userID, accessToken, email, userName }: ProviderResult, source: Source) {
    // ThirdParty is shared by the whole app, so a mark left by an earlier attempt has to go before
    // this one is judged.
    ThirdParty.setIsNewRegister(false)
    this.thirdUserName = userName
    const account = { thirdUuid: userID, thirdSource: source, thirdToken: accessToken }
    try {
      if (email) await this.thirdPartySubmit(account, email)
      else if (userID) await this.lookUp(account)
      else toastMsgShow(i18next.t('user.third.permissionDenied', { thirdParty: source }))
    } catch (failure) {
      if (email) logEvent('thirdPartyLoginFail')
      toastMsgShow(failureMessage(failure))
    }
  }

  handleSubmit() {
    // Chosen at the moment of submission, since one proof serves both sheets and `link` may have
    // switched it to "verify".
    const step = this.proof.sheet === 'verify' ? this.bind : this.link
    return this.proof.submit(step)
  }

  handleDialogClose() {
    this.dialogVisible = false
  }

  private async thirdPartySubmit(account: SocialAccount, email: string) {
    const answer = await session().submitThird({ ...account, email, thirdTerminal })
    const { code = 0 } = answer
    // The address belongs to an existing account: the user must prove it with a code before `bind`
    // links the two.
    if (code === 202) return this.proof.open('verify', account, email)
    // A missing code has become 0 and ends here too, as a refusal.
    if (![200, 201, 203, 204].includes(code)) return toastRefusal(answer)
    // Of the accepted codes only 200 means a new account. This must be set before the login,
    // because commonLogin reads it when the user's record can't be had.
    ThirdParty.setIsNewRegister(code === 200)
    await this.login(account, email)
  }

  /** Apple provides the e-mail address only the first time. */
  private async lookUp(account: SocialAccount) {
    // Two codes are in play: the outer one says whether the request worked, `data.code` whether
    // the account is linked. Outer 200 with inner 101 signs in; outer 200 with another inner code
    // opens the link sheet.
    const { code, data, message } = await session().isThirdUuidBind(account)
    if (code !== 200) toastRefusal({ message })
    else if (data?.code === linked) await this.commonLogin(account, data.email || data.phone)
    else this.proof.open('link', account)
  }

  private async login(account: SocialAccount, email: string) {
    const { code, data, message } = await session().isThirdUuidBind(account)
    logEvent(code === 200 ? 'thirdPartyLoginOk' : 'thirdPartyLoginFail')
    if (code === 200) await this.commonLogin(account, data?.email || data?.phone || email)
    else toastRefusal({ message })
  }

  private async link(account: SocialAccount, email: string, verify: string) {
    // Takes the number before raising it, so the first submission is attempt 1.
    const attempt = this.verifyCount++
    const answer = await session().submitThirdOTP.req(verify, { ...account, email, thirdTerminal })
    const { code, message } = answer ?? {}
    if (code === 200 || code === 201) await this.commonLogin(account, email)
    else if (code === 202) this.proof.handOver(account, email)
    else if (code === 203) return this.checkThirdUuidBind(account)
    // The server has no code of its own for a wrong verification code.
    else if (code === 500 && message === i18next.t('user.third.errorVerify'))
      return this.countWrongCode(attempt)
    else return message
  }

  private countWrongCode(attempt: number) {
    // Attempt 2 returns a text with 5 - 2 = 3 tries left. Attempt 5 closes the sheet, shows the
    // dialog and sets the counter back to 1, so that a reopened sheet starts afresh.
    if (attempt >= maxAttempts) {
      this.verifyCount = 1
      this.proof.close()
      this.dialogVisible = true
    }
    return i18next.t('user.third.errorVerifyCount', { count: Math.max(0, maxAttempts - attempt) })
  }

  private async checkThirdUuidBind({ thirdUuid, thirdSource }: SocialAccount) {
    // Only the id and the source go on from here; the provider's token is left out of both this
    // check and the login.
    const { code, data, message } = await session().isThirdUuidBind({ thirdUuid, thirdSource })
    if (code !== 200 || data?.code !== linked) return message
    await this.commonLogin({ thirdUuid, thirdSource }, data.email || data.phone)
  }

  private async bind(account: SocialAccount, email: string, verify: string) {
    const fields = { ...account, account: email, email, phone: '', thirdTerminal }
    const answer = await session().bindThirdOTP.req(verify, fields)
    if (answer?.code !== 200) return answer?.message
    toastMsgShow(i18next.t('user.third.bindSuccess'))
    await this.commonLogin(account, email)
  }

  private async commonLogin(account: SocialAccount, username = '') {
    // A rejected request becomes an answer without a code, so it is shown as a toast below and
    // commonLogin ends normally instead of throwing to its caller.
    const answer = await session()
      .loginThird({ ...account, username })
      .catch((failure) => ({ code: undefined, message: failureMessage(failure) }))
    if (answer.code !== 200) return toastRefusal(answer)
    const { user } = session()
    // A loaded record decides by its `pw_w`; a failed load decides by isNewRegister. With no user
    // at all the result is undefined, which leads back rather than to the fund password.
    const hasNoFundPassword = await user?.profile.need({ animate: true }).then(
      () => !user.pw_w,
      // Without the record this is sure only of a new account.
      () => ThirdParty.isNewRegister,
    )
    toastMsgShow(i18next.t('user.third.loginSuccess'))
    ThirdParty.setName(account.thirdSource, this.thirdUserName)
    const isFundPasswordSkipped = await VerificationStore.getSkipFunPwd()
    this.proof.close()
    ThirdParty.setIsFrom3Party(true)
    // The user may have left the page while requests were running. The login stands, but replacing
    // or popping a screen now would hit a different page.
    if (!this.isPageOpen) return
    if (hasNoFundPassword && !isFundPasswordSkipped)
      navigator.replace('fundPage', { edit: false, initial: true })
    else navigator.goBack()
  }
}
