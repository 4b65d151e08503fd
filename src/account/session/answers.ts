import * as is from '@/core/net/answers'
import { saysOutcome } from '@/core/net/isUnanswered'

/** For a request that resolves with a refusal too. The message of an unclear answer may be that of a success. */
const outcome = <Answer extends object>(shape: is.Shape<Answer>) => is.where(shape, saysOutcome)

/** What a sign-in tells about the user; the rest comes with the profile. */
const signedIn = is.record({ access_token: is.maybe(is.text) })
export type SignedIn = is.Checked<typeof signedIn>

export const loginAnswer = is.record({
  ...is.envelope,
  user: is.maybe(signedIn),
  token: is.maybe(is.anything),
})
export type LoginAnswer = is.Checked<typeof loginAnswer>
export const thirdLoginAnswer = outcome(loginAnswer)

const withData = <Data>(data: is.Shape<Data>) => is.record({ ...is.envelope, data: is.maybe(data) })

export const thirdAnswer = outcome(is.reply)
/** `code` 101 in it says that the social account is linked, to this e-mail address or phone. */
export const linkAnswer = outcome(withData(is.some({ code: is.number, email: is.text, phone: is.text })))
export const twitterAnswer = withData(is.record({ user_id: is.text, screen_name: is.textOrEmpty }))
export const captchaIdAnswer = withData(is.record({ captchaId: is.text }))
export const captchaKindAnswer = is.record({
  ...is.envelope,
  code: is.maybe(is.id),
  brand: is.maybe(is.record({ nedun: is.flag })),
})
export const codeCheckAnswer = is.record({ ...is.envelope, check: is.flag })
/** Only the number 200 accepts an invitation code, so `code` stays as it was sent. */
export const invitationAnswer = outcome(is.record({ ...is.envelope, code: is.maybe(is.id) }))
