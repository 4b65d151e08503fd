import i18next from 'i18next'

/** What the user gets to read of a failure: the server's words, else ours. A time-out brings none. */
export function failureMessage(failure: unknown): string {
  if (typeof failure !== 'object' || failure === null) return i18next.t('network.disconnect')
  const { message } = failure as { message?: unknown }
  if (typeof message !== 'string' || !message) return i18next.t('network.loadFail')
  // The server leaves a place in some messages for a number that it doesn't send.
  return message.replace('{0}', '')
}
