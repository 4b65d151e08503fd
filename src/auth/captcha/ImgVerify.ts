/*
 * Keeps one code request at a time, together with its callback, the picture's id and the four
 * digits. `initialAndVisible` stores the request and takes a picture, the setters fill in the
 * digits, and `submit` sends them, reports the outcome and closes. Closing resets the fields and
 * tells a callback that is still held 'quit'.
 */
import { makeAutoObservable, observableRef } from 'mobx'
import { Core } from '@/core/Core'
import { type CodeParams, type CodeSender, outcomeOf, type Report, receiverOf } from './codeRequest'

/** Holds a code request until the user has entered the four digits of a picture captcha. */
export class ImgVerifyStore {
  visible = false
  /** The picture's id on the server. */
  vHash = ''
  code1 = ''
  code2 = ''
  code3 = ''
  code4 = ''
  comReqObj: CodeSender | null = null
  reqParam: CodeParams | null = null
  cb: Report | null = null
  readonly url = '/api/code/image.jpg?vHash='
  /**
   * Rises with each opening and each reset, so a running `submit` can tell whether its request is
   * still the current one.
   */
  private turn = 0

  constructor() {
    // The caller's objects are observed by reference only and stay as they were passed.
    makeAutoObservable<this, 'turn'>(
      this,
      { comReqObj: observableRef, reqParam: observableRef, cb: observableRef, url: false, turn: false },
      { autoBind: true },
    )
  }

  get imageUrl() {
    return this.url + this.vHash
  }

  initialAndVisible(comReqObj: CodeSender, reqParam: CodeParams, cb: Report) {
    this.turn += 1
    Object.assign(this, { comReqObj, reqParam, cb, visible: true })
    this.refreshHash()
  }

  refreshHash() {
    this.vHash = Core.Launcher.app.vHash
  }

  setCode1(digit: string) {
    this.code1 = digit
  }

  setCode2(digit: string) {
    this.code2 = digit
  }

  setCode3(digit: string) {
    this.code3 = digit
  }

  setCode4(digit: string) {
    this.code4 = digit
  }

  /** Asks for the code. A picture is good for one try, so the captcha closes either way. */
  async submit(): Promise<unknown> {
    // Taken before the wait, as the fields may belong to another request by the time the answer
    // comes.
    const { comReqObj, reqParam, vHash, turn } = this
    if (!comReqObj || !reqParam) return undefined
    const digits = this.code1 + this.code2 + this.code3 + this.code4
    const proof = { vHash, vType: reqParam.vType }
    const request = comReqObj.submitVerify2(digits, { ...receiverOf(reqParam), ...proof })
    const outcome = await outcomeOf(request)
    if (turn === this.turn) {
      this.cb?.(...outcome)
      this.close()
    }
    // `outcomeOf` turns a failure into a report, so the request itself is returned to let the
    // caller of `submit` see the rejection as well.
    return request
  }

  close() {
    this.visible = false
    this.reset()
  }

  reset() {
    const { cb } = this
    this.turn += 1
    Object.assign(this, { vHash: '', comReqObj: null, cb: null, code1: '', code2: '', code3: '', code4: '' })
    cb?.('quit')
  }
}

export const ImgVerify = new ImgVerifyStore()
