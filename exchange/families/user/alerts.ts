/*
 * Lists, adds, switches and removes the price alerts of the signed-in user. The alerts themselves
 * are kept by the `alerts` desk; the handlers turn query texts into typed values and choose which
 * alerts are meant. The three ways to delete share `remove` and differ only in their test.
 */
import type { Alert } from '../../desks/AlertDesk'
import type { Exchange } from '../../Exchange'
import { Refusal, take } from '../../http'
import type { Call, Routes } from '../../routes'
import { signedIn } from '../../Users'

const base = '/api/user/quote/alert/setting'

/** The users' price alerts. */
export const alertRoutes = ({ alerts }: Exchange): Routes => {
  const remove = (call: Call, isMeant: (alert: Alert) => boolean) => {
    alerts.remove(signedIn(call), isMeant)
    return {}
  }
  return {
    [`GET ${base}/list`]: (call) => ({ list: alerts.list(signedIn(call)) }),
    [`POST ${base}/add`]: (call) => {
      const user = signedIn(call)
      const { isOpen, model, type, rate, price, symbol } = take(call.query, [
        'isOpen',
        'model',
        'type',
        'rate',
        'price',
        'symbol',
      ])
      // Any text but 'true' stores the alert as switched off.
      alerts.add(user, {
        isOpen: isOpen === 'true',
        model: Number(model),
        type,
        rate,
        price: Number(price),
        symbol,
      })
      return {}
    },
    [`POST ${base}/update`]: (call) => {
      const { id, isOpen } = take(call.query, ['id', 'isOpen'])
      // The ids are compared as texts because query values are texts. The search covers the user's
      // own list, so the id of another user's alert is unknown here.
      const alert = alerts.list(signedIn(call)).find((known) => String(known.id) === id)
      if (!alert) throw new Refusal('Unknown alert')
      // Sets the flag directly on the alert found in the list; its other fields cannot be changed
      // by this request.
      alert.isOpen = isOpen === 'true'
      return {}
    },
    [`POST ${base}/delete`]: (call) => {
      const { id } = take(call.query, ['id'])
      return remove(call, (alert) => String(alert.id) === id)
    },
    [`POST ${base}/delete/type`]: (call) => {
      const { type } = take(call.query, ['type'])
      return remove(call, (alert) => alert.type === type)
    },
    [`POST ${base}/delete/all`]: (call) => remove(call, () => true),
  }
}
