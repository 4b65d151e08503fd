import type { CodeParams } from '@/auth/captcha/codeRequest'
import type { Channel, OperationCall } from '@/auth/verification/VerificationCall'

/**
 * A snapshot of a typed e-mail address or phone number, with everything that differs between the two kinds.
 */
export type NewContact = {
  kind: 'email' | 'phone'
  channel: Channel
  /** Empty while none is typed. */
  address: string
  masked: string
  /** The user's requests by name. */
  requests: {
    check: 'verifyEmail' | 'verifyPhone'
    bind: 'setEmail' | 'bindPhoneNumber'
    change: 'updateEmail' | 'updatePhoneNumber'
  }
  codeParams: CodeParams
  reqParams: OperationCall['reqParams']
  /** The fields of `reqParams` that hold the address. */
  addressFields: OperationCall['notVerifyFeild']
  passkeyCounter: 'errorCount_updateEmail' | 'errorCount_updatePhone'
  changeByPasskey(code: string, done: () => void): Promise<void>
}
