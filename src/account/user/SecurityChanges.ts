/*
 * Describes each change of a phone, e-mail address or password as a ComplexReq: the type of its
 * code, the request, and what follows it. The private builders change, signedChange and
 * phoneChange supply the common part, and a body function for each change names the fields as its
 * path expects them. Bodies digest passwords and look up the user's present account where it is
 * needed. After a change the call is resolved and the user's record is asked for again.
 */
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import { md5 } from '@/platform/md5'
import { accountName } from '../accountName'
import { type Codes, ComplexReq, type Input, type Signature } from '../ComplexReq'
import type { User } from './User'

const paths = apiPaths.user

/**
 * Gets the type as an argument, so that the body carries the same one the ComplexReq was made
 * with.
 */
type Body<Given> = (input: Given, type: string) => Fields

type Country = { countryCode: number | string; countryId: number | string }
type NewPhone = Omit<Codes, 'type'> & Country & { phone: string }
type NewEmail = Omit<Codes, 'type'> & { email: string }
type NewPassword = { newPassword: string }
/** `withdrawPw` is the new fund password, `withdrawPwd` and `oldWithdrawPw` the current one. */
type NewFundPassword = Codes & { withdrawPw: string }
type FundPassword = { withdrawPwd: string }
/** The new address, and the code that went to it. */
type AddressCode = { account: string; verifyCode: string }

/**
 * The requests that change the user's phone, e-mail address and passwords. Those named `_passkey` carry a passkey's
 * signature in place of the fund password.
 */
export class SecurityChanges {
  /**
   * These fields are initialised while the object is being built, when this.user may not be set
   * yet. Only the functions handed to the builders may read it, as they run later, with each
   * request.
   */
  readonly bindPhoneNumber = this.change<NewPhone>(
    'BIND_PHONE',
    paths.bindPhoneNumber,
    ({ countryCode, phone, verifyCode, googleCode, countryId }, type) => {
      // Joined as they are: 7 and 0012 give 70012, whereas setPhone makes 712 of them with
      // accountName.
      return { account: `${countryCode}${phone}`, verifyCode, googleCode, countryId, type }
    },
  )
  readonly updatePhoneNumber = this.change<NewPhone & FundPassword>(
    'CHANGE_PHONE_V2',
    paths.updatePhoneNumber,
    ({ countryCode, phone, verifyCode, googleCode, countryId, withdrawPwd }, type) => ({
      type,
      verifyCode,
      withdrawPwd: md5(withdrawPwd),
      newPhone: `${countryCode}${phone}`,
      googleCode,
      countryId,
      countryCode,
      account: this.user.phone,
    }),
  )
  /**
   * Both numbers go out as the caller gives them; unlike in updatePhoneNumber, no dialling code is
   * joined and the present phone isn't looked up.
   */
  readonly updatePhoneNumber_passkey = this.signedChange<
    AddressCode & { newPhone: string; countryId: number | string }
  >('CHANGE_PHONE_V2', paths.updatePhoneNumber, ({ account, newPhone, countryId, verifyCode }) => ({
    account,
    newPhone,
    countryId,
    verifyCode,
  }))

  readonly setEmail = this.change<NewEmail>(
    'BIND_EMAIL',
    paths.bindEmail,
    ({ email, verifyCode, googleCode }, type) => ({ type, account: email, googleCode, verifyCode }),
  )
  /**
   * Here account is the present address and newEmail the one to move to, while setEmail sends the
   * new address as account.
   */
  readonly updateEmail = this.change<NewEmail & FundPassword>(
    'CHANGE_EMAIL_V2',
    paths.updateEmail,
    ({ email, verifyCode, googleCode, withdrawPwd }, type) => ({
      account: this.user.email,
      type,
      verifyCode,
      withdrawPwd: md5(withdrawPwd),
      newEmail: email,
      googleCode,
    }),
  )
  readonly updateEmail_passkey = this.signedChange<AddressCode & { newEmail: string }>(
    'CHANGE_EMAIL_V2',
    paths.updateEmail,
    ({ account, newEmail, verifyCode }) => ({ account, newEmail, verifyCode }),
  )

  /**
   * The input's type tells by which channel the code went, and is renamed so that it can't be
   * confused with the request's type. accountOn gives the account that belongs to the channel.
   */
  readonly setFundPassword = this.change<NewFundPassword>(
    'SETTING_WITHDRAW',
    paths.setFundPassword,
    ({ type: channel, withdrawPw, googleCode, verifyCode }, type) => {
      const account = this.user.accountOn(channel)
      return { type, account, verifyCode, withdrawPwd: md5(withdrawPw), googleCode }
    },
  )
  /**
   * The field names shift on the way: withdrawPw goes out as newWithdrawPwd and oldWithdrawPw as
   * withdrawPwd. In setFundPassword, withdrawPwd carries the new password instead.
   */
  readonly updateFundPassword = this.change<NewFundPassword & { oldWithdrawPw: string }>(
    'CHANGE_WITHDRAW',
    paths.updateFundPassword,
    ({ type: channel, withdrawPw, oldWithdrawPw, googleCode, verifyCode }, type) => ({
      verifyCode,
      type,
      newWithdrawPwd: md5(withdrawPw),
      withdrawPwd: md5(oldWithdrawPw),
      account: this.user.accountOn(channel),
      googleCode,
    }),
    true,
  )
  /**
   * Expects the new password as typed. A digest passed in would be digested a second time.
   */
  readonly updateFundPassword_passkey = this.signedChange<{ newWithdrawPwd: string }>(
    'CHANGE_WITHDRAW',
    paths.updateFundPassword,
    ({ newWithdrawPwd }) => ({ newWithdrawPwd: md5(newWithdrawPwd) }),
  )

  readonly setLoginPassword = this.change<Codes & NewPassword>(
    'SETTING_PASSWORD',
    paths.setPassword,
    ({ type: channel, newPassword, googleCode, verifyCode }, type) => {
      const account = this.user.accountOn(channel)
      return { verifyCode, type, newPassword: md5(newPassword), account, googleCode }
    },
  )
  readonly updateLoginPassword = this.change<Codes & NewPassword>(
    'CHANGE_PASSWORD',
    paths.changeLoginPassword,
    ({ type: channel, newPassword, verifyCode, googleCode }, type) => {
      const account = this.user.accountOn(channel)
      return { type, account, newPassword: md5(newPassword), verifyCode, googleCode }
    },
  )
  readonly updateLoginPassword_passkey = this.signedChange<NewPassword>(
    'CHANGE_PASSWORD',
    paths.changeLoginPassword,
    ({ newPassword }) => ({ newPassword: md5(newPassword) }),
  )

  readonly setPhone = this.phoneChange(paths.bindPhone, ({ account, countryCode, countryId }) => ({
    phone: accountName(account, countryCode),
    countryCode,
    countryId,
  }))
  readonly changePhone = this.phoneChange(
    paths.updatePhone,
    ({ account, countryCode, countryId }) => {
      return {
        oldPhone: this.user.phone,
        newPhone: accountName(account, countryCode),
        countryId,
        countryCode,
      }
    },
    true,
  )

  /** These change nothing: they only check the code that was sent to the new address. */
  readonly verifyPhone = new ComplexReq({ type: 'CHANGE_PHONE', request: async () => undefined })
  readonly verifyEmail = new ComplexReq({ type: 'CHANGE_EMAIL', request: async () => undefined })

  constructor(private readonly user: User) {}

  private change<Given extends Input>(type: string, url: string, body: Body<Given>, usePasskey = false) {
    return new ComplexReq<Given>({
      type,
      // The body is built only now, so an account taken from the user is the one of this moment.
      request: (input) =>
        this.user.req.connect({ url, type: 'POST', data: body(input, type), usePasskey, answer: is.reply }),
      // Resolves without the reply, unlike phoneChange, which passes it on.
      after: ({ resolve }) => {
        resolve()
        // Not awaited: when the caller continues, the user's fields may still show the old values.
        this.user.keepUpdate()
      },
    })
  }

  private signedChange<Given extends Input>(type: string, url: string, body: (input: Given) => Fields) {
    // The credential fields are spread last, so no body can replace them.
    const signed = (input: Given & Signature) => {
      const { credentialId, credentialSignature } = input
      return { type, ...body(input), credentialId, credentialSignature }
    }
    return this.change(type, url, signed, true)
  }

  private phoneChange(url: string, body: (input: Country & { account: string }) => Fields, animate = false) {
    // Both changes made here use codes of the type BIND_PHONE, and the type itself is not put into
    // the body.
    return new ComplexReq<Country & { account: string }>({
      type: 'BIND_PHONE',
      request: (input) =>
        this.user.req.connect({ url, type: 'POST', data: body(input), animate, answer: is.reply }),
      after: ({ result, resolve }) => {
        resolve(result)
        this.user.keepUpdate()
      },
    })
  }
}
