import i18next from 'i18next'
import { isOwnMessage, isUnanswered } from './isUnanswered'

/** The message to show for a failure: the server's, or else ours. A time-out carries no message. */
export function failureMessage(failure: unknown): string {
  if (typeof failure !== 'object' || failure === null) return i18next.t('network.disconnect')
  const { message } = failure as { message?: unknown }
  // The message of an unclear answer may be that of a success.
  if (typeof message !== 'string' || (isUnanswered(failure) && !isOwnMessage(message)))
    return i18next.t('network.loadFail')
  // Some server messages contain a placeholder that is never filled.
  return message.replace('{0}', '')
}
