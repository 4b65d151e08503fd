import { passes } from '@/testing/soon'
import { endApp, startApp, trader } from '@/testing/startApp'
import type { Earn } from './Earn'

let app: Awaited<ReturnType<typeof startApp>>
let earn: Earn
beforeEach(async () => {
  app = await startApp()
  await app.session.login(trader)
  earn = app.session.earn!
  await passes(() => expect(earn.isLoading).toBe(false))
})
afterEach(async () => {
  jest.restoreAllMocks()
  await endApp(app)
})

it('holds what was moved in and lent out', async () => {
  await earn.earnAssetTransferIn('XRP', '1000')
  await app.launcher.api.earn.purchaseEarnProduct({ productId: 7, amount: 400 })
  await earn.updateData()
  expect(earn.indexedUserEarnAsset.XRP).toEqual({ currency: 'XRP', money: 600, frozen: 400 })
  expect(earn.earnOrderCurrentList[0]).toMatchObject({ currency: 'XRP', purchasedAmount: 400 })
  expect(earn.thirtyDaysInterest).toBeGreaterThan(0)
  await earn.earnAssetTransferOut('XRP', '600')
  expect(app.exchange.users.all[0]!.spot.free('XRP').toNumber()).toBe(2600)
})

it('does one thing at a time', async () => {
  const transfer = earn.earnAssetTransferIn('USDT', '1')
  await expect(earn.updateData()).rejects.toThrow('network busy.')
  await transfer
  await expect(earn.earnAssetTransferIn('USDT', '999999')).rejects.toHaveProperty('message')
  expect(earn.isLoading).toBe(false)
})

it('keeps what came when a part of the reload fails', async () => {
  app.exchange.faults.refuse('/api/earn/interest')
  app.exchange.faults.refuse('/api/otc/support-asset', { text: '{"code":0,"data":["USDT"]}' })
  await expect(earn.updateData()).rejects.toHaveProperty('message')
  expect([earn.lastDayInterest, earn.userEarnAssetList.length > 0]).toEqual([undefined, true])
  expect(earn.depositMethodDependencies).toMatchObject({ banxaArray: ['USDT', 'BTC', 'ETH'], c2cArray: [] })
})
