// Loaded later, it would replace the fake clock's frames with its own, one every millisecond.
import 'react-native-worklets'
import { beatsOnly } from '@exchange/Faults'
import { act, fireEvent, screen } from '@testing-library/react-native'
import i18next from 'i18next'
import Toast from 'react-native-toast-message'
import * as events from '@/core/device/logEvent'
import { PageView } from '@/core/PageView'
import { Store } from '@/core/Store'
import { type } from '../marginSheet'
import { type OpenApp, openApp } from '../openApp'
import { soon, stopClock } from '../soon'
import type { Act } from './Act'
import { buttonNamed, fieldNamed, press, settle, shownTexts, wait } from './stage'

declare const forgetCookies: () => void

let app: OpenApp

const nextUser = { account: 'next@yavro.test', password: 'Next-2026' }

/** The form's message after an accepted order has emptied it. */
const emptyForm = 'Please key in amount'

/** Between the answer to the first tap of a double tap and the second, in milliseconds. */
const doubleTapTime = 150

/** Longer than a lost channel waits until it tries again, in milliseconds. */
const reconnectTime = 3500

const questions = [
  'confirmPlace',
  'confirmClose',
  'gameConfirm',
  'spotConfirmPlace',
  'spotConfirmClose',
  'perpetualConfirmPlace',
  'perpetualConfirmClose',
]

const setQuestions = (areAsked: boolean) =>
  app.session.user?.changeSettings(() => Object.fromEntries(questions.map((name) => [name, areAsked])))

const enteredIn = ({ amount }: Act) => amount && fieldNamed(amount).props.value

type Order = Act & Required<Pick<Act, 'quote' | 'events'>>
const isOrder = (row: Act): row is Order => !!row.quote

/** Prepares everything up to the last press. */
async function begin(row: Act) {
  const { session, launcher } = app
  await row.prepare?.(app)
  await setQuestions(!!row.asks)
  session.user?.keepUpdate()
  launcher.perpetual.updateAssets()
  await settle()
  await row.open(app)
  await wait()
  const entered = enteredIn(row)
  if (row.asks) await press(row.asks)

  const name = row.button ?? 'Confirm'
  const path = row.asks ? [row.asks, name] : [name]
  const before = Number(row.booked(app))
  const toasts = jest.mocked(Toast.show).mockClear().mock
  return {
    entered,
    button: buttonNamed(name)!,
    async send() {
      if (row.asks && !buttonNamed(name)) {
        await press(row.asks)
        // Above the question stands the last message once more.
        toasts.calls.splice(0)
      }
      await press(name)
      await wait()
    },
    /** Presses again whatever is still there to press. */
    async insist() {
      for (const step of path) if (buttonNamed(step)) await press(step)
      await wait()
    },
    /** How many times the exchange has booked the action, and the messages shown since the last check. */
    outcome() {
      const told = toasts.calls.splice(0).map(([{ text1 }]) => (text1 === row.success ? 'success' : text1))
      if (typeof row.success === 'function' && row.success()) told.push('success')
      return { times: Math.abs(Number(row.booked(app)) - before) / row.change, told }
    },
  }
}

/** Nothing covers the screen, no button still waits, and there is one to press. */
function expectFreeScreen() {
  const waiting = [
    ...screen.queryAllByRole('progressbar'),
    ...screen.queryAllByRole('button', { busy: true }),
  ]
  expect(waiting.map(({ props }) => props.accessibilityLabel ?? 'overlay')).toEqual([])
  expect(screen.queryAllByRole('button', { disabled: false }).length).toBeGreaterThan(0)
}

function expectTrueBalances(user = app.user) {
  const { session } = app
  const booked = [user.spot, user.margin, user.demo].map((account) => account.free('USDT').toNumber())
  const { contractMoney, contractGame } = session.user ?? {}
  expect([session.wallet?.toObj.USDT?.money ?? 0, contractMoney, contractGame]).toEqual(booked)
}

function expectTrueFigures({ known, booked }: Act) {
  expectTrueBalances()
  if (known) expect(Number(known(app))).toBe(Number(booked(app)))
}

/**
 * They run in this order on one app, so a success after each shows that the fault has left nothing locked.
 */
const troubles: Record<string, (row: Act) => Promise<void>> = {
  async 'says that the answer was lost, and shows what happened'(row) {
    const { send, insist, outcome } = await begin(row)
    const { faults } = app.exchange
    const { frames } = faults
    faults.loseAnswer(row.request)
    faults.frames = beatsOnly
    await send().finally(() => Object.assign(faults, { frames }))
    expect(outcome()).toEqual({ times: 1, told: [i18next.t('network.unknownOutcome')] })
    expectTrueFigures(row)
    expectFreeScreen()
    if (row.withdrawsConfirm) expect(!!buttonNamed('Confirm')).toBe(false)
    if (!row.amount) return
    await row.quote?.(app, 1.01)
    expect(Number(fieldNamed(row.amount).props.value || 0)).toBe(0)
    await insist()
    expect(outcome().times).toBe(1)
  },

  async 'tells of a refusal, and can be sent again'(row) {
    const { send, outcome } = await begin(row)
    app.exchange.faults.refuse(row.request, { text: '{"code":500,"message":"Not now"}' }, 1)
    await send()
    expect(outcome()).toEqual({ times: 0, told: [row.refusal ?? 'Not now'] })
    expectTrueFigures(row)
    expectFreeScreen()
    if (row.withdrawsConfirm) expect(!!buttonNamed('Confirm')).toBe(true)

    row.refill?.()
    await send()
    expect(outcome()).toEqual({ times: 1, told: ['success'] })
  },

  async 'is not done in an expired session'(row) {
    const { send, outcome } = await begin(row)
    forgetCookies()
    await send()
    expect([outcome(), Store.login]).toEqual([{ times: 0, told: [row.refusal ?? 'Please sign in'] }, false])
    expectFreeScreen()
    // No list keeps a row that it can no longer update.
    expect(screen.queryAllByTestId('trade-card').length).toBe(0)
  },

  async 'says nothing of it to the next user'(row) {
    const { button, entered, outcome } = await begin(row)
    const { exchange, session } = app
    const next = exchange.users.named(nextUser.account) ?? exchange.users.create(nextUser.password)
    next.email = nextUser.account
    // With no money, every figure in a form would shrink to nothing.
    for (const account of [next.spot, next.margin, next.perpetual]) account.add('USDT', 1000)
    const held = exchange.faults.hold(row.request)
    try {
      await act(async () => void fireEvent.press(button))
      await act(() => held.arrived)
      await act(async () => void session.logout())
      await act(() => session.login(nextUser))
      // The order forms stay. Other pages begin anew with every login.
      if (isOrder(row)) expect(screen.queryAllByRole('button', { busy: true }).length).toBe(0)
    } finally {
      held.release()
    }
    await wait()
    expect(outcome()).toEqual({ times: 1, told: [] })
    expectTrueBalances(next)
    if (isOrder(row)) expect(enteredIn(row)).not.toBe(entered)
    expectFreeScreen()
    expect(screen.queryAllByTestId('trade-card').length).toBe(0)
    await act(async () => void session.logout())
    await settle()
  },

  async 'is done once for a double press'(row) {
    const { button, outcome } = await begin(row)
    const tap = () => void fireEvent.press(button)
    const { calls } = jest.spyOn(app.exchange.faults, 'delivers').mock
    const requests = () => calls.filter(([request]) => request.endsWith(row.request)).length
    const held = app.exchange.faults.hold(row.request)

    // The second press may come before the re-render, while the request is pending, just after the response, or a
    // moment later.
    try {
      await act(async () => void [tap(), tap()])
      await act(() => soon(requests))
      await act(async () => tap())
    } finally {
      held.release()
    }
    await settle()
    await act(async () => tap())
    await act(() => jest.advanceTimersByTimeAsync(doubleTapTime))
    await act(async () => tap())
    await wait()

    const { times, told } = outcome()
    expect([times, requests(), told.filter((text) => !text?.endsWith(emptyForm))]).toEqual([
      1,
      1,
      ['success'],
    ])
    expectTrueBalances()
  },
}

/** For orders, whose figures follow the market. */
const orderTroubles: Record<string, (row: Order) => Promise<void>> = {
  async 'is logged step by step'(row) {
    const logged: string[] = []
    const note = async (name: string) => void logged.push(name)
    jest.spyOn(events, 'logEvent').mockImplementation(note)
    jest.spyOn(events, 'fbLogEvent').mockImplementation(note)
    const { send } = await begin(row)
    await send()
    expect(logged.filter((name) => name.includes('Trade'))).toEqual(row.events)
  },

  async 'is not sent by the second tap when the first was refused'(row) {
    const { button, outcome } = await begin(row)
    app.exchange.faults.refuse(row.request, { text: '{"code":500,"message":"Not now"}' }, 1)
    await act(async () => void fireEvent.press(button))
    await settle()
    await act(() => jest.advanceTimersByTimeAsync(doubleTapTime))
    await act(async () => void fireEvent.press(button))
    await wait()
    expect(outcome()).toEqual({ times: 0, told: ['Not now'] })
  },

  async 'is not sent while there is no price'(row) {
    const { insist, outcome } = await begin(row)
    await row.quote(app, 0)
    await insist()
    expect(outcome()).toEqual({ times: 0, told: [expect.stringMatching(/^Please key in|^Total must/)] })
  },

  async 'is not sent at an old price while no prices come'(row) {
    const { send, outcome } = await begin(row)
    const { faults, quotes } = app.exchange
    faults.areSocketsRefused = true
    quotes.dropSockets()
    const { spot, cfd, perpetual } = app.launcher
    const areLive = () => [spot, cfd, perpetual].map(({ hasLivePrices }) => hasLivePrices)
    await soon(() => !areLive().includes(true))
    await send()
    expect(outcome()).toEqual({ times: 0, told: [i18next.t('network.disconnect')] })
    faults.areSocketsRefused = false
    await act(() => jest.advanceTimersByTimeAsync(reconnectTime))
    await soon(() => !areLive().includes(false))
    await send()
    expect(outcome()).toEqual({ times: 1, told: ['success'] })
  },
}

const unaskedTroubles: typeof orderTroubles = {
  async 'goes out as it was pressed, whatever is typed while the settings are slow'(row) {
    const { session, exchange, signIn } = app
    await row.prepare?.(app)
    await setQuestions(false)
    await act(async () => void session.logout())
    exchange.faults.refuse('setting/detail')
    await act(signIn)
    await row.open(app)
    await wait()
    exchange.faults.allow('setting/detail')
    const held = exchange.faults.hold('setting/detail')
    const before = Number(row.booked(app))
    // Here no overlay covers the form.
    PageView.setPage('marketTab')
    await press(row.button!)
    // Only the margin forms wait for the settings. The others ask.
    const isAsked = !!buttonNamed('Confirm')
    if (!isAsked) type(row.amount!, '70')
    held.release()
    await wait()
    expect(Math.abs(Number(row.booked(app)) - before)).toBe(isAsked ? 0 : row.change)
  },
}

const confirmTroubles: typeof orderTroubles = {
  async 'shows what was sent until the answer is in'(row) {
    const { button } = await begin(row)
    const held = app.exchange.faults.hold(row.request)
    try {
      await act(async () => void fireEvent.press(button))
      await act(() => held.arrived)
      const sent = shownTexts()
      await row.quote(app, 1.02)
      expect(shownTexts()).toEqual(sent)
    } finally {
      held.release()
    }
    await wait()
  },
}

/**
 * Performs every action in its real screen under each of the faults. The clock is fake and advanced by
 * hand, so that late toasts and reloads are seen without waiting for them.
 */
export function drill(table: Act[]) {
  beforeAll(async () => {
    stopClock()
    app = await openApp()
    await wait()
  })
  beforeEach(() => Store.login || app.signIn())
  // The mocks of native views keep every screen that has called them in memory.
  afterEach(() => jest.clearAllMocks())
  afterAll(() => app.end())

  describe.each(table)('$name', (row) => {
    afterEach(() => app.exchange.faults.allow(row.request))
    for (const [title, check] of Object.entries(troubles)) it(title, () => check(row))
    if (!isOrder(row)) return
    const checks = { ...orderTroubles, ...(row.asks ? confirmTroubles : unaskedTroubles) }
    for (const [title, check] of Object.entries(checks)) it(title, () => check(row))
  })
}
