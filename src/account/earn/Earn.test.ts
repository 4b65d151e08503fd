/*
 * Runs the earn store of a signed-in user against the test exchange, whose answers can be refused,
 * held back or replaced. The tests look at two things: that figures agree after money has moved,
 * and that each part of the store loads, fails and recovers apart from the others. `signIn` waits
 * for the answers, so tests that need a load still under way log in directly.
 */
import { networkStatus } from '@/core/net/networkStatus'
import { answered, passes } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'

let app: Awaited<ReturnType<typeof startApp>>
const earn = () => app.session.earn!
const faults = () => app.exchange.faults
beforeEach(async () => {
  app = await startApp()
})
afterEach(async () => {
  networkStatus.setIsConnect(true)
  await endApp(app)
})

async function signIn() {
  await app.session.login(trader)
  await answered()
}
/**
 * For each path that can fail, a reading that is falsy until the part's answer has been taken.
 */
const parts = {
  'earn/asset/list': () => earn().userEarnAssetList.length,
  'order/current/list': () => earn().earnOrderCurrentList.length,
  'earn/interest': () => earn().thirtyDaysInterest,
  'recharge-currency': () => earn().depositMethodDependencies?.rechargeArray.length,
}

it('holds what was moved in and lent out', async () => {
  await signIn()
  await earn().earnAssetTransferIn('XRP', '1000')
  await app.launcher.api.earn.purchaseEarnProduct({ productId: 7, amount: 400 })
  await earn().updateData()
  // Of the 1000 moved in, 400 are lent out and count as frozen, which leaves 600 to move out
  // again.
  expect(earn().indexedUserEarnAsset.XRP).toEqual({ currency: 'XRP', money: 600, frozen: 400 })
  expect(earn().earnOrderCurrentList[0]).toMatchObject({ currency: 'XRP', purchasedAmount: 400 })
  expect(earn().thirtyDaysInterest).toBeGreaterThan(0)
  await earn().earnAssetTransferOut('XRP', '600')
  expect(app.exchange.users.all[0]!.spot.free('XRP').toNumber()).toBe(2600)
})

it('knows what an order earns now: a bonus is for a part of the amount, and for some days', async () => {
  const { earn: desk, users } = app.exchange
  desk.transfer(users.all[0]!, 'USDT', '2000', true)
  desk.purchase(users.all[0]!, '1', '2000')
  await signIn()
  const orders = earn().earnOrderCurrentList.filter(({ productId }) => productId === 1)
  expect(orders.map(({ apr }) => apr)).toEqual([0.1085, 0.14, 0.07])
})

it('moves money while a part of its own load is slow, but one amount at a time', async () => {
  const slow = faults().hold('/api/otc/support-asset')
  await app.session.login(trader)
  await slow.arrived
  // Not awaited: `isLoading` is set before the request goes out, so the second call is turned away
  // at once.
  const transfer = earn().earnAssetTransferIn('USDT', '1')
  await expect(earn().earnAssetTransferIn('USDT', '1')).rejects.toThrow('network busy.')
  await transfer
  slow.release()
  await expect(earn().earnAssetTransferIn('USDT', '999999')).rejects.toHaveProperty('message')
  // A transfer that the server rejects must give the lock back, or no later one could start.
  expect(earn().isLoading).toBe(false)
})

it.each(Object.entries(parts))(
  'asks for %s until it has come, and keeps it after that',
  async (path, read) => {
    // Only the first request fails, so a later attempt can fill the part.
    faults().refuse(path, { status: 500 }, 1)
    await signIn()
    expect(read()).toBeFalsy()
    networkStatus.setIsConnect(false)
    networkStatus.setIsConnect(true)
    await passes(() => expect(read()).toBeGreaterThan(0))

    const before = read()
    faults().refuse(path)
    // The rejection is swallowed because only the reading matters here. For a deposit method there
    // is none, as `updateData` leaves those out of its failures.
    await earn()
      .updateData()
      .catch(() => {})
    expect(read()).toBe(before)
  },
)

it('tells who asked that a part could not be loaded', async () => {
  await signIn()
  faults().refuse('/api/earn/interest', { text: '{"code":500,"message":"Closed"}' })
  await expect(earn().updateData()).rejects.toHaveProperty('message', 'Closed')
})

it('drops a redeemed order although another answer is still on its way', async () => {
  await signIn()
  const [order, ...others] = earn().earnOrderCurrentList
  // The interest stays unanswered during the second load, so the orders must be taken without
  // waiting for it.
  const slow = faults().hold('/api/earn/interest')
  earn().refresh()
  await slow.arrived
  app.exchange.earn.redeem(app.exchange.users.all[0]!, String(order!.id))
  earn().refresh()
  await passes(() => expect(earn().earnOrderCurrentList).toEqual(others))
  slow.release()
})

it('knows that it holds none of a coin only when the balances have come', async () => {
  faults().refuse('earn/asset/list', { status: 500 }, 1)
  await signIn()
  // Undefined means unknown. It turns into 0 once a list has come that leaves the coin out.
  expect(earn().available('NONE')).toBeUndefined()
  await earn().updateUserEarnAssetList()
  expect(earn().available('NONE')).toBe(0)
})
