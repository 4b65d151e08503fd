/*
 * Builds the code request's parameters in steps, where an address in the call's own fields
 * overrides one taken from `Forget`.
 */
import { Core } from '@/core/Core'
import type { CodeParams } from '../captcha/codeRequest'
import { Forget } from '../forget/Forget'
import { _SELECTED_TYPE, type Channel, isPasskeyCall, type VerificationCall } from './VerificationCall'

/** Where a call's code goes. Without an address it goes to the one on record. */
export function codeParams(call: VerificationCall, channel: Channel): CodeParams {
  const params: CodeParams = { type: channel }
  if (call.reqObj === Core.Launcher.user.forgotPassword) {
    if (channel === _SELECTED_TYPE.EMAIL) params.email = Forget.email
    else Object.assign(params, { countryCode: Forget.countryCode, phone: Forget.mobile })
  }
  const { email, phone, countryCode } = call.reqParams
  if (email) params.email = email
  if (phone) Object.assign(params, { phone, countryCode })
  if (isPasskeyCall(call)) params.vType = 'BIND_PASSKEY'
  // Has to come last, since it removes what the steps above copied: with ['email'] on channel 1,
  // only `{ type: 1 }` is left of a change of address.
  for (const name of call.notVerifyFeild ?? []) delete params[name]
  return params
}
