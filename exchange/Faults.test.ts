/*
 * Checks that a request can take effect on the exchange although its answer is lost or late.
 * Sign-out serves as the probe: it empties the user's token, so the tests can compare that state
 * with what the client hears.
 */
import { Exchange } from './Exchange'

let exchange: Exchange
const logout = '/api/sso/user_logout'
let signOut: () => Promise<unknown>
const isSignedIn = () => !!exchange.users.all[0]!.token

beforeEach(async () => {
  exchange = await Exchange.start()
  const session = exchange.users.session(undefined)
  exchange.users.signIn(session, exchange.users.all[0]!)
  const request = { method: 'POST', headers: { Cookie: `YVSESSION=${session.id}` } }
  signOut = async () => (await fetch(exchange.url + logout, request)).json()
})
afterEach(() => exchange.stop())

it('processes the request and loses the response, once', async () => {
  exchange.faults.loseAnswer(logout)
  await expect(signOut()).rejects.toBeDefined()
  expect(isSignedIn()).toBe(false)
  expect(await signOut()).toMatchObject({ code: 401 })
})

it('processes the request and holds the response, so that a later request overtakes it', async () => {
  const held = exchange.faults.hold(logout)
  const answers: unknown[] = []
  const first = signOut().then((answer) => answers.push(answer))
  // The hold goes to the first matching request to get there, so the second must not start
  // earlier.
  await held.arrived
  answers.push(await signOut())
  held.release()
  await first
  expect(answers).toMatchObject([{ code: 401 }, { code: 200 }])
})
