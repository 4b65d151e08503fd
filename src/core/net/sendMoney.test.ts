import i18next from 'i18next'
import Toast from 'react-native-toast-message'
import { soon } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import { Core } from '../Core'
import { initI18n } from '../language/initI18n'
import { apiPaths } from './apiPaths'
import { sendMoney } from './sendMoney'

const path = apiPaths.margin.history
const request = () => Core.Req.connect({ url: path, data: { tradeType: 1 } })

let app: Awaited<ReturnType<typeof startApp>>
beforeAll(async () => {
  app = await startApp()
  await initI18n('en-US')
  await app.session.login(trader)
})
afterAll(() => endApp(app))
afterEach(() => jest.restoreAllMocks())

async function send(act: () => Promise<unknown>) {
  const show = jest.spyOn(Toast, 'show')
  const reload = jest.fn(() => Promise.reject())
  const { status } = await sendMoney(act, { reload })
  return { status, toasts: show.mock.calls.map(([{ text1 }]) => text1), reloads: reload.mock.calls.length }
}

it('shows nothing on success, and shows the message of a refusal', async () => {
  expect(await send(async () => 'ok')).toEqual({ status: 'done', toasts: [], reloads: 0 })
  app.exchange.faults.refuse(path, { text: '{"code":500,"message":"Too little"}' }, 1)
  expect(await send(request)).toMatchObject({ status: 'refused', toasts: ['Too little'], reloads: 0 })
})

it.each<[string, () => Promise<unknown>]>([
  ['a time-out', () => Promise.reject()],
  ['a time-out under the overlay', () => Promise.reject('请求超时')],
  [
    'a broken connection',
    () => {
      app.exchange.faults.loseAnswer(path)
      return request()
    },
  ],
  [
    "a gateway's error page",
    () => {
      app.exchange.faults.refuse(path, { text: '<!doctype html>' }, 1)
      return request()
    },
  ],
  ...[
    { message: 'success' },
    { code: '0', message: 'success' },
    { code: 504, message: 'Gateway Time-out' },
  ].map((answer): [string, () => Promise<unknown>] => [
    `the unclear answer ${JSON.stringify(answer)}`,
    () => {
      app.exchange.faults.refuse(path, { text: JSON.stringify(answer) }, 1)
      return request()
    },
  ]),
])('says that the outcome is unknown and reloads after %s', async (_, act) => {
  expect(await send(act)).toEqual({
    status: 'unknown',
    toasts: [i18next.t('network.unknownOutcome')],
    reloads: 1,
  })
})

it('tells a user who had to sign in again meanwhile that the outcome is unknown', async () => {
  const show = jest.spyOn(Toast, 'show')
  const held = app.exchange.faults.hold(path)
  const outcome = sendMoney(request)
  await held.arrived
  app.session.logout()
  await app.session.login(trader)
  held.release()
  expect(await outcome).toEqual({ status: 'unknown' })
  await soon(() => show.mock.calls.some(([{ text1 }]) => text1 === i18next.t('network.unknownOutcome')))
})
