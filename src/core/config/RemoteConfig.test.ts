/*
 * Runs the real RemoteConfig against a local exchange whose address and app version are put into
 * the environment first. One test takes the shared store through a refusal, an unanswered request,
 * the loaded switches and the TEST environment, so its steps depend on their order.
 */
import { Exchange } from '@exchange/Exchange'
import { passes, stopClock } from '@/testing/soon'
import { RemoteConfig } from './RemoteConfig'

const flags = '/dev/flags'
const { env } = process
let exchange: Exchange
beforeAll(async () => {
  exchange = await Exchange.start()
  Object.assign(env, { EXPO_PUBLIC_DOMAIN: exchange.url, EXPO_PUBLIC_APP_VERSION: '1.0.2' })
})
afterAll(() => exchange.stop())
afterEach(() => jest.useRealTimers())

const products = () => {
  const { marginEnable, binaryEnable, perpetualEnable, futuresEnable } = RemoteConfig
  return [marginEnable, binaryEnable, perpetualEnable, futuresEnable]
}

it('offers nothing before the switches are known, asks until they are, then offers what they leave on', async () => {
  stopClock()
  exchange.faults.refuse(flags)
  await RemoteConfig.fetchSetting()
  expect([RemoteConfig.isRemoteConfigFetchDone, ...products()]).toEqual([false, false, false, false, false])

  // An answer that never comes must not end it either.
  exchange.faults.allow(flags)
  const late = exchange.faults.hold(flags)
  jest.advanceTimersByTime(3000)
  await late.arrived
  // For version 1.0.2 only margin ends up off. The binary entry keeps its leading space and
  // doesn't match, the `test_` name is ignored outside TEST, and futures falls back to its
  // default.
  const switches = {
    margin_disable_version: '1.0.1,1.0.2',
    binary_disable_version: '1.0.1, 1.0.2',
    test_perpetual_disable_version: '1.0.2',
  }
  exchange.faults.refuse(flags, { text: JSON.stringify(switches) })
  jest.advanceTimersByTime(10_000)
  await passes(() => {
    jest.advanceTimersByTime(1000)
    expect([RemoteConfig.isRemoteConfigFetchDone, ...products()]).toEqual([true, false, true, true, true])
  })
  late.release()

  // The same flags are now read under `test_` names. Only perpetual is listed there, and futures
  // is off because the default doesn't apply in TEST.
  env.EXPO_PUBLIC_PKG_ENV_TYPE = 'TEST'
  await RemoteConfig.fetchSetting()
  expect(products()).toEqual([true, true, false, false])
})
