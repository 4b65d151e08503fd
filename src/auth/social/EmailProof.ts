import i18next from 'i18next'
import { makeAutoObservable, observableRef, runInAction } from 'mobx'
import { Core } from '@/core/Core'
import { convertToFilteredDotsUnderSixLengthNumberStringResult as sixDigits } from '@/core/texts/convertToFilteredDotsUnderSixLengthNumberStringResult'
import { codeFailureMessage } from '../captcha/codeFailureMessage'
import { requestCode } from '../captcha/requestCode'
import type { Source } from './ThirdParty'

/** A provider account, with the server's field names. */
export type SocialAccount = { thirdUuid: string; thirdSource: Source; thirdToken?: string }

/** "link" asks for an address and its code, "verify" for the code of an address that has an account. */
type Sheet = 'link' | 'verify'
/** Sends what the sheet holds. Resolves with the text for the error line, if any. */
type Step = (account: SocialAccount, email: string, verify: string) => Promise<string | undefined>

/** The two sheets in which a social sign-in proves an e-mail address. */
export class EmailProof {
  sheet: Sheet | null = null
  email = ''
  /** The typed code. */
  verify = ''
  errMsg = ''
  isSending = false
  private account: SocialAccount | null = null
  /** Where each sheet's last code went. Its request checks the code against that address, whatever is typed now. */
  private readonly codeSentTo: Partial<Record<Sheet, string>> = {}

  constructor() {
    makeAutoObservable<this, 'account' | 'codeSentTo'>(
      this,
      { account: observableRef, codeSentTo: false },
      { autoBind: true },
    )
  }

  open(sheet: Sheet, account: SocialAccount, email = this.email) {
    Object.assign(this, { sheet, account, email, verify: '', errMsg: '' })
  }

  /** Moves from the link sheet to the verify sheet, unless the user has closed it meanwhile. */
  handOver(account: SocialAccount, email: string) {
    if (account === this.account) this.open('verify', account, email)
  }

  /** Whoever breaks off the verify sheet finds its address in the next link sheet. */
  close() {
    const email = this.sheet === 'verify' ? this.email : ''
    Object.assign(this, { sheet: null, account: null, email, verify: '', errMsg: '' })
  }

  setEmail(email: string) {
    this.email = email
  }

  setVerify(text: string) {
    const { success, newString } = sixDigits(text)
    if (success) this.verify = newString
  }

  async handleCode() {
    const { sheet, email } = this
    if (!sheet) return false
    const { bindThirdOTP, submitThirdOTP } = Core.Launcher.user
    const isSent = await requestCode(sheet === 'verify' ? bindThirdOTP : submitThirdOTP, { type: 1, email })
    if (isSent) this.codeSentTo[sheet] = email
    return isSent
  }

  async submit(step: Step) {
    const { sheet, account, email, verify } = this
    if (!sheet || !account || this.isSending) return
    if (this.codeSentTo[sheet] !== email) {
      this.errMsg = i18next.t('auth.codeForOtherEmail')
      return
    }
    this.isSending = true
    const message = await step(account, email, verify).catch(codeFailureMessage)
    runInAction(() => {
      this.isSending = false
      if (account === this.account) this.errMsg = message ?? ''
    })
  }
}
