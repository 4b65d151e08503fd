import { networkDisconnectAlert } from '../toasts/networkDisconnectAlert'
import { toastMsgShow } from '../toasts/toastMsgShow'
import { LoginEnded } from './currentLogin'
import { failureMessage } from './failureMessage'
import { isUnanswered } from './isUnanswered'

/** Shows the server's refusal. Of an unclear answer not even the message counts: it may be that of a success. */
export function tellFailure(failure: unknown) {
  // Whoever has signed in since must not hear of it.
  if (failure instanceof LoginEnded) return
  if (isUnanswered(failure)) networkDisconnectAlert(false)
  else toastMsgShow(failureMessage(failure))
}
