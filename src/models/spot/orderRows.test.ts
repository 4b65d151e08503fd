/*
 * Checks the order window at half past midnight in +08:00, when clocks further west still show 31
 * March.
 */
import { orderWindow } from './orderRows'

afterEach(() => jest.useRealTimers())

it('asks for orders of this moment, also while the servers are a day ahead of the phone', () => {
  jest.useFakeTimers({ now: Date.parse('2026-04-01T00:30:00+08:00') })
  expect(orderWindow()).toMatchObject({
    createTimeGe: '2026-01-02 00:00:00',
    createTimeLe: '2026-04-01 23:59:59',
  })
})
