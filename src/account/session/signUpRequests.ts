/*
 * Sends a registration or a password reset through the given Req and resolves with the server's
 * reply. Passwords leave as MD5 digests.
 */
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import { passport } from '@/core/net/passport'
import type { Req } from '@/core/net/Req'
import { Storage } from '@/core/Storage'
import { md5 } from '@/platform/md5'
import { accountName } from '../accountName'
import type { Codes } from '../ComplexReq'

const paths = apiPaths.user

/** An e-mail address, or a phone number with its dialling code. */
type Account = { account: string; countryCode?: number | string }
export type Registration = Account & {
  password: string
  countryId?: number | string
  ru?: string
  f?: string
}
export type PasswordReset = Account & Omit<Codes, 'type'> & { newPassword: string }

export function sendRegistration(
  req: Req,
  { account, password, countryCode, countryId, ru, f }: Registration,
) {
  // A dialling code marks the account as a phone number. With one, phone, countryCode and
  // countryId are sent; without one, only email.
  const name = countryCode
    ? { countryCode, countryId, phone: accountName(account, countryCode) }
    : { email: account }
  const signed = { password: md5(password), ...name }
  // The signature covers the digest and the name fields; ru, f and terminal are added outside it.
  const data = { ...signed, sign: passport(signed), ru, f, terminal: Storage.getPlatformOs() }
  return req.connect({ url: paths.register, type: 'POST', data, answer: is.reply })
}

export function sendPasswordReset(
  req: Req,
  { newPassword, account, countryCode, verifyCode, googleCode }: PasswordReset,
) {
  // The dialling code is put straight before the account: 7 and 0012 give 70012.
  const data = {
    newPassword: md5(newPassword),
    verifyCode,
    googleCode,
    type: 'FORGOT_PASSWORD',
    account: `${countryCode ?? ''}${account}`,
  }
  return req.connect({ url: paths.forgotPassword, type: 'POST', data, answer: is.reply })
}
