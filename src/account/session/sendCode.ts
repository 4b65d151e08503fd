import * as is from '@/core/net/answers'
import type { Req } from '@/core/net/Req'
import { codeCheckAnswer } from './answers'

/** Where a code goes, and the solved captcha: the text of a picture, or the captcha service's token. */
export type CodeFields = {
  type?: string
  account?: string | null
  countryCode?: number | string
  vHash?: string
  vCode?: string
  NECaptchaValidate?: string
}
type Check = (code: string) => Promise<is.Reply>

/**
 * Requests a verification code. Resolves with the response and a function that checks the code the user
 * types.
 */
export async function sendCode(
  req: Req,
  [sendPath, checkPath]: [string, string],
  fields: CodeFields,
  NECaptchaValidate?: string,
): Promise<[is.Reply, Check]> {
  const { type, account } = fields
  if (!account) throw ['error.userInfo']
  const post = { type: 'POST', animate: true } as const
  const data = { ...fields, ...(NECaptchaValidate && { NECaptchaValidate }) }
  const answer = await req.connect({ ...post, url: sendPath, data, answer: is.reply })
  const check = async (code: string) => {
    const data = { account, type, code }
    const checked = await req.connect({ ...post, url: checkPath, data, answer: codeCheckAnswer })
    if (!checked.check) throw ['error.verify_fail']
    return checked
  }
  return [answer, check]
}
