import i18next from 'i18next'

/** What `Req` rejects with after a time-out under the overlay, and after an abort. */
const noResponseMessages = ['请求超时', 'Aborted']

/** Whether the request's outcome is unknown: a time-out, a lost connection or an unreadable response. */
export function isUnanswered(failure: unknown): boolean {
  const message = typeof failure === 'object' && failure && 'message' in failure ? failure.message : failure
  if (typeof message !== 'string' || !message) return true
  return [...noResponseMessages, i18next.t('network.disconnect'), i18next.t('network.loadFail')].includes(
    message,
  )
}
