import { Refusal, take } from '../../http'
import type { Routes } from '../../routes'
import { signedIn, type User } from '../../Users'

type Alert = {
  id: number
  isOpen: boolean
  model: number
  type: string
  rate: string
  price: number
  symbol: string
  createTime: number
}
const limit = 20

const oneOf = (value: string, allowed: string[]) => {
  if (!allowed.includes(value)) throw new Refusal(`Not one of ${allowed.join(', ')}: ${value}`)
  return value
}

/** The users' price alerts. */
export const alertRoutes = (): Routes => {
  const lists = new WeakMap<User, Alert[]>()
  let lastId = 0
  const listOf = (user: User) => lists.get(user) ?? []
  const keep = (user: User, test: (alert: Alert) => boolean) => {
    lists.set(user, listOf(user).filter(test))
    return {}
  }
  const base = '/api/user/quote/alert/setting'

  return {
    [`GET ${base}/list`]: (call) => ({ list: listOf(signedIn(call)) }),
    [`POST ${base}/add`]: (call) => {
      const user = signedIn(call)
      const fields = take(call.query, ['isOpen', 'model', 'type', 'rate', 'price', 'symbol'])
      if (!(Number(fields.price) > 0)) throw new Refusal('Invalid price')
      if (listOf(user).length >= limit) throw new Refusal('Too many alerts')
      lastId += 1
      const alert = {
        id: lastId,
        isOpen: fields.isOpen === 'true',
        model: Number(oneOf(fields.model, ['1', '2'])),
        type: oneOf(fields.type, ['FUTURE', 'SPOT', 'PERPETUAL']),
        rate: oneOf(fields.rate, ['once', '24hr', '12hr']),
        price: Number(fields.price),
        symbol: fields.symbol,
        createTime: Date.now(),
      }
      lists.set(user, [...listOf(user), alert])
      return {}
    },
    [`POST ${base}/update`]: (call) => {
      const { id, isOpen } = take(call.query, ['id', 'isOpen'])
      const alert = listOf(signedIn(call)).find((known) => String(known.id) === id)
      if (!alert) throw new Refusal('Unknown alert')
      alert.isOpen = isOpen === 'true'
      return {}
    },
    [`POST ${base}/delete`]: (call) => {
      const { id } = take(call.query, ['id'])
      return keep(signedIn(call), (alert) => String(alert.id) !== id)
    },
    [`POST ${base}/delete/type`]: (call) => {
      const { type } = take(call.query, ['type'])
      return keep(signedIn(call), (alert) => alert.type !== type)
    },
    [`POST ${base}/delete/all`]: (call) => keep(signedIn(call), () => false),
  }
}
