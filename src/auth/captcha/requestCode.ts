import i18next from 'i18next'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import type { CodeParams, CodeSender, Report } from './codeRequest'
import { ImgVerify } from './ImgVerify'
import { yiDunImageVerify } from './yiDunImageVerify'

function getCode(sender: CodeSender, params: CodeParams, report: Report) {
  ImgVerify.initialAndVisible(sender, params, report)
}

function getCode_yidunCaptcha(sender: CodeSender, params: CodeParams, report: Report) {
  yiDunImageVerify.showYiDunVerify()
  yiDunImageVerify.initialAndVisible_yidunCaptcha(sender, params, report)
}

/**
 * Sends a code after the active captcha, shows the outcome, and resolves with whether it was sent. If a
 * service captcha is closed unsolved, the promise never settles: block nothing on it.
 */
export function requestCode(sender: CodeSender, params: CodeParams, failureText?: string) {
  const ask = yiDunImageVerify.isNedun ? getCode_yidunCaptcha : getCode
  return new Promise<boolean>((resolve) =>
    ask(sender, params, (report, detail) => {
      if (report === 'success') toastMsgShow(i18next.t('common.1'))
      if (report === 'error') toastMsgShow(failureText ?? detail)
      resolve(report === 'success')
    }),
  )
}
