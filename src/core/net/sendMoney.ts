import i18next from 'i18next'
import { Store } from '../Store'
import { type Act, beginAct, tellAct } from '../toasts/tellAct'
import { isSameUserAgain, LoginEnded } from './currentLogin'
import { isUnanswered } from './isUnanswered'

export type Outcome<Answer> =
  | { status: 'done'; answer: Answer }
  | { status: 'refused'; failure: unknown }
  /** No response came: the request may or may not have gone through. */
  | { status: 'unknown' }

type Options = {
  act?: Act
  /** Reloads the data that shows whether the request went through: balances, orders, positions. */
  reload?: () => unknown
  /** Shows the server's refusal; by default as a toast with its message. */
  onRefused?: (failure: unknown) => void
}

/**
 * Tells the user that a request that moves money has failed. After an unknown outcome the caller empties the amount:
 * another press could move the money a second time.
 */
export function tellMoneyFailure(
  failure: unknown,
  { act, reload, onRefused = (refusal) => tellAct(act, refusal) }: Options = {},
): Exclude<Outcome<never>, { status: 'done' }> {
  const tellUnknown = () => tellAct(act, i18next.t('network.unknownOutcome'))
  // Somebody else who has signed in since must not hear of it. A session that merely expired leaves its user waiting.
  if (failure instanceof LoginEnded && Store.login) {
    isSameUserAgain(failure).then((isSame) => isSame && tellUnknown())
    return { status: 'unknown' }
  }
  if (!isUnanswered(failure)) {
    onRefused(failure)
    return { status: 'refused', failure }
  }
  // "Try again" would be wrong advice.
  tellUnknown()
  // Ignore a failed reload: the network is probably still down, and the user has just been told.
  Promise.resolve()
    .then(reload)
    .catch(() => {})
  return { status: 'unknown' }
}

/** Sends a request that moves money, once, and tells the user of a failure. It never rejects. */
export async function sendMoney<Answer>(
  request: () => Promise<Answer>,
  options?: Options,
): Promise<Outcome<Answer>> {
  beginAct(options?.act)
  try {
    return { status: 'done', answer: await request() }
  } catch (failure) {
    return tellMoneyFailure(failure, options)
  }
}
