import { makeAutoObservable, observableRef, reaction, runInAction } from 'mobx'
import { Core } from '@/core/Core'
import { Loader } from '@/core/loading/Loader'
import { isUnanswered } from '@/core/net/isUnanswered'
import { Store } from '@/core/Store'
import { convertToFilteredDotsUnderSixLengthNumberStringResult as sixDigits } from '@/core/texts/convertToFilteredDotsUnderSixLengthNumberStringResult'
import { keyValueStore } from '@/platform/keyValueStore'
import { Biometrics, type PasskeyCounter } from '../Biometrics'
import { requestCode } from '../captcha/requestCode'
import { Forget } from '../forget/Forget'
import { codeParams } from './codeParams'
import {
  _CAT_TYPE,
  _INPUT,
  _SELECTED_TYPE,
  type Box,
  type Channel,
  isPasskeyCall,
  type OperationCall,
  type PasskeyCall,
  type VerificationCall,
} from './VerificationCall'

const skipFunPwdKey = '_yv_skip_fun_pwd'
const codeLength = 6

/** A success through the sheet resets the operation's count of passkey attempts. */
const counters: Record<string, PasskeyCounter> = {
  SETTING_PASSWORD: 'errorCount_changePassword',
  SETTING_WITHDRAW: 'errorCount_updateWithdrawPwd',
  CHANGE_EMAIL_V2: 'errorCount_updateEmail',
  CHANGE_PHONE_V2: 'errorCount_updatePhone',
  CREATE_TRANSFER: 'errorCount_transfer',
  CREATE_WITHDRAW: 'errorCount_withdraw',
}

/** The single sheet in which the user proves their identity for every sensitive operation. */
export class Verification {
  readonly _CAT_TYPE = _CAT_TYPE
  readonly _SELECTED_TYPE = _SELECTED_TYPE
  readonly _INPUT = _INPUT

  /** What the sheet is open for. */
  call: VerificationCall | null = null
  /** Increases on every opening and closing, so that a response to an earlier opening can be ignored. */
  opening = 0
  selectedType: Channel = _SELECTED_TYPE.EMAIL
  inputArray: Box[] = []
  code = ''
  fundPassword = ''
  oldWithdrawPw = ''
  googleCode = ''
  /** Where codes have been sent. The server takes a code only with the channel that it went to. */
  codeChannels: readonly Channel[] = []
  isSending = false
  /** The user has asked for support; the page under the sheet opens it. */
  isNeedGotoContractUs = false

  // What the pages that delete an account share; the sheet reads none of it.
  isShowDeleteAccountSheet = false
  userDetail_kyc = 0
  userDetail_bindPassword = false
  userDetail_bindGoogle = false
  deleteAccount_identityNumber = ''
  deleteAccount_verifyWord = ''
  deleteAccount_fundPassword = ''
  deleteAccount_googleCode = ''

  /** Whether the account has an authenticator. Each opening asks anew. */
  private readonly authenticator = new Loader({
    ask: async () => {
      // The server finds the account only by a bound address, which stands in the user's record.
      const { user } = this
      if (user && !user.profile.isKnown) await user.profile.need()
      return Core.Launcher.user.isVerifyGoogle(this.accountToCheck())
    },
    take: ({ data }) => {
      if (data) this.addGoogleInput()
    },
  })

  constructor() {
    makeAutoObservable<this, 'authenticator'>(
      this,
      {
        authenticator: false,
        call: observableRef,
        inputArray: observableRef,
        codeChannels: observableRef,
        asks: false,
        _CAT_TYPE: false,
        _SELECTED_TYPE: false,
        _INPUT: false,
      },
      { autoBind: true },
    )
    // The operation and what the user has typed must not outlive the session.
    reaction(
      () => Store.login,
      (isSignedIn) => {
        if (isSignedIn) return
        this.hideAndReset()
        this.deleteAccount_init()
        this.setIsShowDeleteAccountSheet(false)
      },
    )
  }

  get visible() {
    return !!this.call
  }

  get title() {
    return this.call?.title ?? ''
  }

  get catType() {
    return this.call?.catType ?? _CAT_TYPE.ALL
  }

  /** An expired session leaves its user's record in place. */
  get user() {
    return Store.login ? Core.Launcher.user.user : null
  }

  get boundChannels(): Channel[] {
    return Object.values(_SELECTED_TYPE).filter((channel) => this.user?.accountOn(channel))
  }

  /** Whether every box on the sheet is filled. */
  get isComplete() {
    const isFilled: Record<Box, boolean> = {
      [_INPUT.VERIFY_CODE]: this.codeChannels.includes(this.selectedType) && this.code.length === codeLength,
      [_INPUT.GOOGLE_CODE]: this.googleCode.length === codeLength,
      [_INPUT.FUND_PASSWORD]: !!this.fundPassword,
      [_INPUT.OLD_FUND_PASSWORD]: !!this.oldWithdrawPw,
    }
    return this.inputArray.every((box) => !this.asks(box) || isFilled[box])
  }

  /** Whether the sheet shows the box. A first fund password has no old one. */
  asks(box: Box) {
    const isWaived = box === _INPUT.OLD_FUND_PASSWORD && this.call?.reqObj === this.user?.setFundPassword
    return this.inputArray.includes(box) && !isWaived
  }

  initialAndShow(call: PasskeyCall): void
  initialAndShow(call: OperationCall): void
  initialAndShow(call: VerificationCall) {
    this.hideAndReset()
    this.call = call
    this.inputArray = call.inputArray ?? [_INPUT.VERIFY_CODE]
    this.selectedType = call.catType === _CAT_TYPE.PHONE ? _SELECTED_TYPE.PHONE : _SELECTED_TYPE.EMAIL
    this.isVerify()
  }

  hideAndReset() {
    this.opening += 1
    this.authenticator.forget()
    Object.assign(this, { call: null, inputArray: [], codeChannels: [], isSending: false })
    Object.assign(this, { code: '', fundPassword: '', oldWithdrawPw: '', googleCode: '' })
  }

  setSelectedType(channel: Channel) {
    this.selectedType = channel
  }

  setCode(text: string) {
    const { success, newString } = sixDigits(text)
    if (success) this.code = newString
  }

  setGoogleCode(text: string) {
    const { success, newString } = sixDigits(text)
    if (success) this.googleCode = newString
  }

  setFundPassword(password: string) {
    this.fundPassword = password
  }

  setOldFundPassword(password: string) {
    this.oldWithdrawPw = password
  }

  setIsNeedGotoContractUs(isWanted: boolean) {
    this.isNeedGotoContractUs = isWanted
  }

  /** Leaves the sheet for customer support, which the page under it opens. */
  contactCS() {
    if (Biometrics.isForgotFundPw) Biometrics.setIsShowForgotFundPw(true)
    else this.setIsNeedGotoContractUs(true)
    this.hideAndReset()
  }

  async getCode() {
    const { call, opening, selectedType } = this
    if (!call) return false
    const isSent = await requestCode(call.reqObj, codeParams(call, selectedType))
    runInAction(() => {
      if (isSent && opening === this.opening) this.codeChannels = [...this.codeChannels, selectedType]
    })
    return isSent
  }

  /** One submission at a time: the sheet lies above the loading overlay, and a second one would pay twice. */
  async submit() {
    const { call, opening } = this
    if (!call || this.isSending) return
    this.isSending = true
    const work = () => (isPasskeyCall(call) ? this.handOver(call) : this.send(call))
    let isDone = false
    try {
      isDone = !!(await (call.guard ? call.guard.run(work) : work()))
    } finally {
      runInAction(() => {
        if (opening !== this.opening) return
        if (isDone) this.hideAndReset()
        else this.isSending = false
      })
    }
  }

  /** Whether the user has put off creating a fund password on this device. */
  async getSkipFunPwd() {
    return (await keyValueStore.getItem(skipFunPwdKey).catch(() => null)) === 'true'
  }

  async setSkipFunPwd() {
    await keyValueStore.setItem(skipFunPwdKey, 'true').catch(() => {})
  }

  setIsShowDeleteAccountSheet(isShown: boolean) {
    this.isShowDeleteAccountSheet = isShown
  }

  setUserDetail_kyc(level: number) {
    this.userDetail_kyc = level
  }

  setUserDetail_bindPassword(isBound: boolean) {
    this.userDetail_bindPassword = isBound
  }

  setUserDetail_bindGoogle(isBound: boolean) {
    this.userDetail_bindGoogle = isBound
  }

  setDeleteAccount_identityNumber(text: string) {
    this.deleteAccount_identityNumber = text
  }

  setDeleteAccount_verifyWord(text: string) {
    this.deleteAccount_verifyWord = text
  }

  setDeleteAccount_fundPassword(text: string) {
    this.deleteAccount_fundPassword = text
  }

  setDeleteAccount_googleCode(text: string) {
    this.deleteAccount_googleCode = text
  }

  deleteAccount_init() {
    this.deleteAccount_identityNumber = ''
    this.deleteAccount_verifyWord = ''
    this.deleteAccount_fundPassword = ''
    this.deleteAccount_googleCode = ''
  }

  /** Adds the authenticator's box if the account has one. */
  private isVerify() {
    return this.authenticator.load()
  }

  private addGoogleInput() {
    this.inputArray = [...this.inputArray, _INPUT.GOOGLE_CODE]
  }

  private accountToCheck() {
    if (this.call?.reqObj === Core.Launcher.user.forgotPassword) {
      return { account: Forget.isPhone ? `${Forget.countryCode}${Forget.mobile}` : Forget.email }
    }
    const { boundChannels, selectedType } = this
    return { type: boundChannels.includes(selectedType) ? selectedType : (boundChannels[0] ?? selectedType) }
  }

  private handOver({ cb }: PasskeyCall) {
    const { oldWithdrawPw, code: verifyCode, googleCode } = this
    const account = this.user?.accountOn(this.selectedType) ?? ''
    return cb({
      apiType: 'BIND_PASSKEY',
      type: 'BIND_PASSKEY',
      account,
      oldWithdrawPw,
      verifyCode,
      googleCode,
    })
  }

  private async send({ reqObj, reqParams, checkTerms, cb }: OperationCall) {
    const { opening, fundPassword: withdrawPwd, oldWithdrawPw, googleCode, code: verifyCode } = this
    // The tabs stay in reach while the terms are checked.
    const { selectedType: type } = this
    const typed = Object.entries({ withdrawPwd, oldWithdrawPw, googleCode, verifyCode }).filter(
      ([, text]) => text,
    )
    if (checkTerms && !(await checkTerms())) return false
    // Nothing has left yet: whoever has closed the sheet meanwhile has called it off.
    if (opening !== this.opening) return false
    try {
      await reqObj.req_v2({ ...Object.fromEntries(typed), type, ...reqParams })
    } catch (failure) {
      // It may have gone through. Reloading the user's record also reloads the balances.
      if (isUnanswered(failure)) this.user?.keepUpdate()
      cb('error', failure)
      return false
    }
    const counter = counters[reqParams.apiType ?? '']
    if (counter) Biometrics.setErrorCount(counter, 0)
    cb('success')
    return true
  }
}

export const VerificationStore = new Verification()
