import type { CodeRequest, ComplexReq } from '@/account/ComplexReq'
import { failureMessage } from '@/core/net/failureMessage'

/** The operation that sends the code. */
export type CodeSender = Pick<ComplexReq, 'submitVerify2' | 'submitVerify2_yidunCaptcha'>

export type CodeParams = {
  /** 1 e-mail, 2 SMS; an address given below decides by itself. */
  type?: number
  email?: string
  phone?: string
  countryCode?: number | string
  vType?: string
  apiType?: string
}

/**
 * Tells the caller how it ended, with the server's answer or the message of the failure. The first report counts:
 * closing the picture captcha says "quit" to whoever still listens.
 */
export type Report = (report: 'success' | 'error' | 'quit', detail?: unknown) => void

/** Whom the code goes to. An e-mail address wins over a phone. */
export function receiverOf({ type = 0, email, phone, countryCode }: CodeParams): CodeRequest {
  if (email) return { type: 1, account: email }
  return countryCode ? { type: 2, account: phone, countryCode } : { type }
}

/** How a request ended, as callers are told. */
export const outcomeOf = (request: Promise<unknown>): Promise<Parameters<Report>> =>
  request.then(
    (answer) => ['success', answer],
    (failure) => ['error', failureMessage(failure)],
  )
