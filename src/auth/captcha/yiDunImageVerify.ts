import type { Credentials } from '@/account/session/loginFields'
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { isUnanswered } from '@/core/net/isUnanswered'
import { serviceCaptcha } from '@/platform/serviceCaptcha'
import {
  type CodeParams,
  type CodeSender,
  failureReport,
  outcomeOf,
  type Report,
  receiverOf,
} from './codeRequest'

type LoginParams = Credentials & { vType: 'USER_LOGIN'; NECaptchaValidate?: string }
type Params = CodeParams | LoginParams

const isLogin = (params: Params | null): params is LoginParams => params?.vType === 'USER_LOGIN'

const languages: Record<string, string> = { 'en-US': 'en-US', 'zh-CN': 'zh-CN' }

/** Holds a code request or a sign-in until the user has solved the service captcha. */
class YiDunImageVerify {
  /** The app's id at the service, as the server has given it. */
  yiDuncaptchaId = ''
  yidunCaptcha_validate = ''
  comReqObj: CodeSender | null = null
  reqParam: Params | null = null
  cb: Report | null = null
  readonly captchaHelper = serviceCaptcha
  private isWanted = true

  /** Whether this captcha is active; otherwise the picture captcha is. */
  get isNedun() {
    return this.isWanted && this.captchaHelper.isAvailable
  }

  setIsNedun(isWanted: boolean) {
    this.isWanted = isWanted
  }

  setYiDuncaptchaId(id: string) {
    this.yiDuncaptchaId = id
  }

  registerCallBack() {
    this.checkYiDunState()
    this.captchaHelper.onSuccess = (validate) => this.handleSuccess(validate)
  }

  /** Asks the server which captcha to use. Without a response nothing changes. */
  async checkYiDunState() {
    const { user } = Core.Launcher
    const brand = user.checkYiDunCaptchaisAvailable().then((answer) => {
      this.setIsNedun(answer.code === 200 ? !!answer.brand?.nedun : true)
    })
    const id = user.getYiDunCaptchaId().then((answer) => {
      if (answer.code === 200) this.setYiDuncaptchaId(answer.data?.captchaId ?? '')
      else this.setIsNedun(true)
    })
    await Promise.allSettled([brand, id])
  }

  showYiDunVerify() {
    this.checkYiDunState()
    this.yidunCaptcha_validate = ''
    this.captchaHelper.init({
      captcha_id: this.yiDuncaptchaId || this.captchaHelper.defaultId,
      is_no_sense_mode: false,
      use_default_fallback: true,
      timeout: 10000,
      failed_max_retry_count: 4,
      language_type: languages[Lang.language ?? ''] ?? 'pt',
      styleConfig: {
        radius: 10,
        capBarTextColor: '#25D4D0',
        capBarTextSize: 18,
        capBarTextWeight: 'bold',
      },
    })
    this.captchaHelper.showCaptcha()
  }

  /** Sets the request that waits for the captcha. A sign-in needs no operation. */
  initialAndVisible_yidunCaptcha(comReqObj: CodeSender | null, reqParam: Params, cb: Report) {
    Object.assign(this, { comReqObj, reqParam, cb })
  }

  close_yiDun() {
    this.comReqObj = null
    this.cb = null
  }

  async submit_yidunCaptcha(token: string) {
    const { comReqObj, reqParam } = this
    if (!comReqObj || !reqParam || isLogin(reqParam)) return
    const { vType, apiType = '' } = reqParam
    const proof = { vHash: '', NECaptchaValidate: token }
    const request = { ...receiverOf(reqParam), vType, apiType, ...proof }
    await this.report(comReqObj.submitVerify2_yidunCaptcha('', request))
  }

  async loginSubmit_yidunCaptcha() {
    if (!isLogin(this.reqParam)) return
    const { vType: _, NECaptchaValidate = '', ...credentials } = this.reqParam
    await this.report(Core.Launcher.user.login_yidun({ ...credentials, NECaptchaValidate }))
  }

  private async handleSuccess(validate: string) {
    this.yidunCaptcha_validate = validate
    if (!validate) return
    const { cb } = this
    try {
      const { code } = await Core.Launcher.user.verifyYiDunCaptcha(validate)
      if (code !== 200) return
    } catch (failure) {
      // A refused token isn't reported, as the user can start the captcha again. A missing response is.
      if (isUnanswered(failure)) cb?.(...failureReport(failure))
      return
    }
    if (isLogin(this.reqParam)) {
      this.reqParam.NECaptchaValidate = validate
      await this.loginSubmit_yidunCaptcha()
    } else await this.submit_yidunCaptcha(validate)
  }

  /** Reports to the original caller, even if another has replaced it during the request. */
  private async report(request: Promise<unknown>) {
    const { cb } = this
    const outcome = await outcomeOf(request)
    cb?.(...outcome)
    if (cb === this.cb) this.close_yiDun()
  }
}

export const yiDunImageVerify = new YiDunImageVerify()
