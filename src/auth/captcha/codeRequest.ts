import type { CodeRequest, ComplexReq } from '@/account/ComplexReq'
import { LoginEnded } from '@/core/net/currentLogin'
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
 * Reports the outcome with the server's response or the failure message. Only the first report counts,
 * because closing the picture captcha also reports "quit".
 */
export type Report = (report: 'success' | 'error' | 'quit', detail?: unknown) => void

/** Whom the code goes to. An e-mail address wins over a phone. */
export function receiverOf({ type = 0, email, phone, countryCode }: CodeParams): CodeRequest {
  if (email) return { type: 1, account: email }
  return countryCode ? { type: 2, account: phone, countryCode } : { type }
}

/** A failure as the arguments of `Report`. Whoever has signed in since must not hear of it. */
export const failureReport = (failure: unknown): Parameters<Report> =>
  failure instanceof LoginEnded ? ['quit'] : ['error', failureMessage(failure)]

/** A request's outcome as the arguments of `Report`. */
export const outcomeOf = (request: Promise<unknown>): Promise<Parameters<Report>> =>
  request.then((answer) => ['success', answer], failureReport)
