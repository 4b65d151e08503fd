import i18next from 'i18next'

/** What `Req` rejects with after a time-out under the overlay, and after an abort. */
const silences = ['请求超时', 'Aborted']

/** Whether a failure leaves open what the server did: a time-out, a lost connection, an answer nobody can read. */
export function isUnanswered(failure: unknown): boolean {
  const message = typeof failure === 'object' && failure && 'message' in failure ? failure.message : failure
  if (typeof message !== 'string' || !message) return true
  return [...silences, i18next.t('network.disconnect'), i18next.t('network.loadFail')].includes(message)
}
