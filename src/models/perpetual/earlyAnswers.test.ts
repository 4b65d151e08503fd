/*
 * Checks that an order form opened before the contracts come still ends up with the account's
 * leverage and assets. The setup stores leverage 50, logs in and opens the form, then drops the
 * later answers, so the values must come from the earlier ones.
 */
import { PERPETURL } from '@/core/trading/PERPETURL'
import { answered, passes } from '@/testing/soon'
import { trader } from '@/testing/startApp'
import { startPerpetual } from '@/testing/startPerpetual'

const code = 'BTC-USDT'

it('gives a form what had been told about the account before the contracts came', async () => {
  const app = await startPerpetual(async ({ exchange, session, launcher }) => {
    const desk = exchange.perpetual
    desk
      .account(exchange.users.all[0]!)
      .set(desk.contract(code), { leverage: 50, marginType: PERPETURL.MARGIN_TYPES.CROSS })
    await session.login(trader)
    launcher.perpetual.setConfigData({ code, editMode: PERPETURL.EDIT_MODE_TYPES.OPEN })
    await answered()
    // What is known is only refreshed after this, which need not succeed.
    for (const path of ['sumFound', 'leverage/find/all']) exchange.faults.loseAnswer(path)
  })
  const { perpetual } = app
  const told = () => [
    perpetual.hasSettings,
    perpetual.deal[code]!.risk.leverage,
    perpetual.deal[code]!.hasAssets,
  ]
  const atFirst = told()
  try {
    await passes(() => expect(told()).toEqual([true, 50, true]), 8000)
    // Leverage 1 is the fallback for missing settings, so the form must not present it as known.
    expect(atFirst.slice(0, 2)).not.toEqual([true, 1])
  } finally {
    await app.end()
  }
}, 20_000)
