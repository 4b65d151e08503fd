/*
 * Starts the app against a test exchange, leaves polling and a request under way, stops the
 * launcher and checks that nothing of it goes on.
 */
import { Core } from '@/core/Core'
import { apiPaths } from '@/core/net/apiPaths'
import { Store } from '@/core/Store'
import { openApp } from '@/testing/openApp'
import { answered, passes } from '@/testing/soon'

it('leaves no timer, reaction or request behind when it is stopped', async () => {
  // Faked timers can be counted; the clock still advances by itself, so waits come to an end.
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] })
  const { exchange, launcher } = await openApp()
  launcher.cfd.position.hold()
  launcher.perpetual.holdTimer()
  const held = exchange.faults.hold(apiPaths.user.isLogin)
  const settled = jest.fn()
  Core.Req.connect({ url: apiPaths.user.isLogin, type: 'POST' }).then(settled, settled)
  await held.arrived

  launcher.stop()
  held.release()
  await answered()
  const requests = jest.spyOn(globalThis, 'fetch')
  // Off, then on: the flag surely changes, so a reaction still following it would run and might
  // send a request.
  Store.setLogin(false)
  Store.setLogin(true)
  await answered()
  try {
    await passes(() => expect(jest.getTimerCount()).toBe(0))
    expect(requests).not.toHaveBeenCalled()
    expect(settled).not.toHaveBeenCalled()
  } finally {
    await exchange.stop()
  }
})
