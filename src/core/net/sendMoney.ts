import { networkDisconnectAlert } from '../toasts/networkDisconnectAlert'
import { toastMsgShow } from '../toasts/toastMsgShow'
import { isUnanswered } from './isUnanswered'

export type Outcome<Answer> =
  | { status: 'done'; answer: Answer }
  | { status: 'refused'; failure: unknown }
  /** No answer came: the act may or may not have gone through. */
  | { status: 'unknown' }

type Options = {
  /** Loads again what would show whether the act went through: balances, orders, positions. */
  reload: () => unknown
  /** Tells the user of the server's no; by default a toast with its words. */
  onRefused?: (failure: unknown) => void
}

/** Sends a request that moves money, once, and tells the user of a failure. It never rejects. */
export async function sendMoney<Answer>(
  request: () => Promise<Answer>,
  { reload, onRefused = toastMsgShow }: Options,
): Promise<Outcome<Answer>> {
  try {
    return { status: 'done', answer: await request() }
  } catch (failure) {
    if (!isUnanswered(failure)) {
      onRefused(failure)
      return { status: 'refused', failure }
    }
    networkDisconnectAlert(false)
    // The network is probably still away, and the user has just been told so.
    Promise.resolve()
      .then(reload)
      .catch(() => {})
    return { status: 'unknown' }
  }
}
