import i18next from 'i18next'
import { Platform } from 'react-native'
import { device } from '@/platform/device'
import { Store } from '../Store'
import { background } from '../timing/background'
import { check, type Shape, UnreadableAnswer } from './answers'
import { LoginEnded, wantedAnswer } from './currentLogin'
import { addressWith, encodedForm, type Fields, plainForm, uploadForm } from './encoding'

export type ConnectOptions<Answer = unknown> = {
  /** The path, appended to the base address. */
  url: string
  /** Replaces the base address, for a quote host. */
  domain?: string
  type?: 'GET' | 'POST' | 'DELETE'
  /** An array can only be sent as JSON. */
  data?: Fields | Fields[]
  /** Form body with encoded values; automatic when `data` has a `password`. */
  password?: boolean
  /** Form body with readable values. */
  formData?: boolean
  /** JSON body. */
  payload?: boolean
  /** Form body with encoded values, for signed requests. */
  usePasskey?: boolean
  /** Multipart upload. */
  file?: boolean
  /** Uploads only: whether texts are URI-encoded, and whether a list stays one part. */
  encoded?: boolean
  hasEnctype?: boolean
  /** Seconds. */
  timeout?: number
  /** Shows the loading overlay while the call runs. */
  animate?: boolean
  /** Treats any parsed response as a success. */
  ignore?: boolean
  /** Returns the response text without parsing it. Use with `ignore`. */
  isResText?: boolean
  signal?: AbortSignal
  /** The shape of a successful response. Any other shape fails the request. */
  answer?: Shape<Answer>
}

/** The fields that say whether a request succeeded. The caller interprets the rest. */
type Envelope = { code?: unknown; status?: unknown; errorCode?: unknown; resultCode?: unknown; s?: unknown }

const formType = 'application/x-www-form-urlencoded;charset=utf-8'

/**
 * Some money moves by GET. Answered from a cache, a second transfer would "succeed" without leaving the device. Phones read a
 * header instead, since their `fetch` would add a field to the address. A browser would need every host's leave for the header.
 */
const isWeb = Platform.OS === 'web'
const always: RequestInit = isWeb ? { credentials: 'include', cache: 'no-store' } : { credentials: 'include' }
const uncached: Record<string, string> = isWeb ? {} : { 'Cache-Control': 'no-cache' }

/** One field that signals success is enough: the response format differs by API area. */
const isSuccess = ({ code, status, errorCode, resultCode, s }: Envelope) =>
  [200, '200', 0].includes(code as never) ||
  status === 200 ||
  [200, 0].includes(errorCode as never) ||
  [200, 0].includes(resultCode as never) ||
  s === 'ok'

/** A response that reports a failure. */
class Refusal {
  constructor(readonly answer: Record<string, unknown>) {}
}

/** The rejection value: the server's fields without `msg`, or a message of our own. */
function reasonOf(error: unknown, isAborted = false) {
  if (error instanceof UnreadableAnswer || error instanceof LoginEnded) return error
  if (error instanceof Refusal) {
    const { msg: _, ...reason } = error.answer
    return reason
  }
  return { message: isAborted ? 'Aborted' : i18next.t('network.disconnect') }
}

const fieldsOf = ({ data }: ConnectOptions) => (Array.isArray(data) ? undefined : data)

function parse(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    throw new UnreadableAnswer()
  }
}

export class Req {
  private domain = ''

  constructor(private readonly lang?: { language?: string | null }) {}

  setDomain(address: string) {
    this.domain = address
  }

  /**
   * Sends one request and resolves with the whole response. Rejects with the server's record, whose `message`
   * screens show. On a time-out it rejects with "请求超时" if the overlay was on, otherwise with undefined. If
   * the user has signed out in the meantime, it rejects with `LoginEnded`.
   */
  connect<Answer = unknown>(options: ConnectOptions<Answer>): Promise<Answer> {
    const { timeout = 10, animate = false } = options
    const call = { isOver: false, loginTurn: Store.loginTurn }
    const abort = new AbortController()
    if (options.signal?.aborted) abort.abort()
    options.signal?.addEventListener('abort', () => abort.abort())
    const isWanted = wantedAnswer(options.url)
    if (animate) Store.addWaiting(1)
    return new Promise<Answer>((resolve, reject) => {
      const end = () => {
        call.isOver = true
        clearTimeout(timer)
        background.forget(end)
        if (animate) Store.addWaiting(-1)
      }
      const settle = (finish: () => void) => {
        if (call.isOver) return
        end()
        finish()
      }
      // The next user must not hear of this one's failures. After a mere sign-out they are still told.
      const hasNextUser = () => !isWanted() && Store.loginTurn !== call.loginTurn
      const fail = (reason: unknown) =>
        settle(() => reject(hasNextUser() ? new LoginEnded(call.loginTurn) : reason))
      background.keep(end)
      const timer = setTimeout(() => {
        fail(animate ? '请求超时' : undefined)
        // It may still wait for a free connection, and must not leave after the user was told to look at the records.
        abort.abort()
      }, timeout * 1000)
      const checked = this.answer({ ...options, signal: abort.signal }, call).then((answer) => {
        if (!isWanted()) throw new LoginEnded(call.loginTurn)
        return options.answer ? check(options.answer, answer) : (answer as Answer)
      })
      checked.then(
        (answer) => settle(() => resolve(answer)),
        (error) => fail(reasonOf(error, options.signal?.aborted)),
      )
    })
  }

  private async answer(
    options: ConnectOptions,
    call: { isOver: boolean; loginTurn: number },
  ): Promise<unknown> {
    const address = (options.domain || this.domain) + options.url
    const response = await (options.file ? this.file(address, options) : this.request(address, options))
    const text = await response.text()
    if (response.status !== 200 || /^\s*<!doctype html/i.test(text)) throw new UnreadableAnswer()
    if (options.isResText) return text
    const answer = parse(text)
    if (options.ignore) return answer
    if (typeof answer !== 'object' || answer === null) throw new UnreadableAnswer()
    const isSignedOut = (answer as Envelope).code === 401
    // A late 401, or one to a request from before a login, says nothing about who is signed in now.
    if (isSignedOut && !call.isOver && call.loginTurn === Store.loginTurn) Store.setLogin(false)
    if (isSignedOut || !isSuccess(answer)) throw new Refusal(answer as Record<string, unknown>)
    return answer
  }

  private async request(address: string, options: ConnectOptions) {
    const { type, usePasskey, payload, formData, signal } = options
    const data = fieldsOf(options)
    const headers: Record<string, string> = { ...this.headers(), 'User-Agent': await device.userAgent() }
    const send = (method: string | undefined, contentType: string, body: string) =>
      fetch(address, {
        method,
        headers: { ...headers, 'Content-Type': contentType },
        body,
        signal,
        ...always,
      })
    const hasPassword = options.password || (data?.password !== undefined && data?.password !== null)
    if (usePasskey) return send('POST', formType, encodedForm(data))
    if (payload) return send(type, 'application/json', JSON.stringify(options.data))
    if (hasPassword) return send('POST', formType, encodedForm(data))
    if (formData) return send('POST', formType, plainForm(data))
    return fetch(addressWith(address, data), { method: type, headers, signal, ...always })
  }

  private async file(address: string, options: ConnectOptions) {
    const { encoded, hasEnctype, signal } = options
    const body = await uploadForm(fieldsOf(options), { encoded, hasEnctype })
    return fetch(address, { method: 'POST', headers: this.headers(), body, signal, ...always })
  }

  private headers() {
    return {
      'X-Requested-With': 'XMLHttpRequest',
      'Accept-Language': this.lang?.language || 'zh-CN',
      ...uncached,
    }
  }
}
