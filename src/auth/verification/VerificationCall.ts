import type { ComplexReq, Input } from '@/account/ComplexReq'
import type { OneAtATime } from '@/core/timing/OneAtATime'

/** Which channels the sheet offers; `ALL` is a tab for each that the user has bound. */
export const _CAT_TYPE = { ALL: 0, EMAIL: 1, PHONE: 2 } as const
/** The channel in use, as the server numbers it. */
export const _SELECTED_TYPE = { EMAIL: 1, PHONE: 2 } as const
export const _INPUT = { VERIFY_CODE: 0, GOOGLE_CODE: 1, FUND_PASSWORD: 2, OLD_FUND_PASSWORD: 3 } as const

type CatType = (typeof _CAT_TYPE)[keyof typeof _CAT_TYPE]
export type Channel = (typeof _SELECTED_TYPE)[keyof typeof _SELECTED_TYPE]
export type Box = (typeof _INPUT)[keyof typeof _INPUT]

/** An operation's own fields. Those named here are read by the sheet too; `apiType` names the operation. */
type OperationParams = Input & {
  apiType?: string
  account?: string
  email?: string
  phone?: string
  countryCode?: number | string
}

type Common = {
  title: string
  reqObj: ComplexReq
  /** Without it, the code alone. The authenticator's box comes by itself for those who have one. */
  inputArray?: Box[]
  catType?: CatType
  /** Left out of the code request, so that the code goes to the address on record and not to a new one. */
  notVerifyFeild?: ('email' | 'phone' | 'countryCode')[]
  /** The guard of the button that opens the sheet. It holds until the answer is in, even if the sheet has been closed. */
  guard?: OneAtATime
}

/** An operation that the sheet sends. `cb` is called even if the sheet has been closed meanwhile. */
export type OperationCall = Common & {
  reqParams: OperationParams
  /** Whether what the user has read on the form still holds, such as a fee. Asked before the operation is sent. */
  checkTerms?: () => Promise<boolean>
  cb: (report: 'success' | 'error', failure?: unknown) => void
}

/** What the sheet collects for a new passkey. */
export type PasskeyProof = {
  apiType: 'BIND_PASSKEY'
  type: 'BIND_PASSKEY'
  account: string
  oldWithdrawPw: string
  verifyCode: string
  googleCode: string
}

/** For a new passkey the sheet sends nothing. It waits for `cb`, and closes when that says the passkey exists. */
export type PasskeyCall = Common & {
  reqParams: OperationParams & { apiType: 'BIND_PASSKEY' }
  cb: (proof: PasskeyProof) => Promise<boolean>
}

export type VerificationCall = OperationCall | PasskeyCall

export const isPasskeyCall = (call: VerificationCall): call is PasskeyCall =>
  call.reqParams.apiType === 'BIND_PASSKEY'
