import i18next from 'i18next'

/** What `Req` rejects with after a time-out under the overlay, and after an abort. */
const noResponseMessages = ['请求超时', 'Aborted']

type Status = { code?: unknown; status?: unknown; errorCode?: unknown; resultCode?: unknown }

/** The statuses that leave the outcome open: a record without any other may be that of a success. */
const openWords = ['ok', 'success', 'pending', 'processing', 'timeout']

/** Successes, of which "0" fails as a text, and the words of a gateway that has lost the act from sight. */
const openCodes = [0, 200, 408, 502, 503, 504]

/** Whether a status is a refusal. */
const refuses = (status: unknown) =>
  (typeof status === 'number' || typeof status === 'string') &&
  !openCodes.includes(Number(status)) &&
  !openWords.includes(String(status).trim().toLowerCase())

/** Whether the server's record has a status that refuses. */
const hasFailed = ({ code, status, errorCode, resultCode }: Status) =>
  [code, status, errorCode, resultCode].some(refuses)

/** For requests that resolve with a refusal too: whether the answer says which of the two it is. */
export const saysOutcome = (answer: Status) => Number(answer.code) === 200 || hasFailed(answer)

/** Whether the text is one of ours, for a request without a readable response. */
export const isOwnMessage = (text: string) =>
  [...noResponseMessages, i18next.t('network.disconnect'), i18next.t('network.loadFail')].includes(text)

/**
 * Whether the request's outcome is unknown: a time-out, a lost connection, an unreadable response, or a record that
 * doesn't say whether the request failed.
 */
export function isUnanswered(failure: unknown): boolean {
  const isRecord = typeof failure === 'object' && !!failure
  const message = isRecord && 'message' in failure ? failure.message : failure
  if (typeof message !== 'string' || !message) return true
  if (isRecord && !(failure instanceof Error) && !hasFailed(failure)) return true
  return isOwnMessage(message)
}
