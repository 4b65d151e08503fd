import { Refusal, take } from '../../http'
import type { Routes } from '../../routes'
import { signedIn, type User } from '../../Users'

const day = 86400000
const checkInPrize = 1

/** The reward tasks: names in English, Chinese and Portuguese. A new user may claim the first two at once. */
const tasks = [
  {
    id: '1001',
    name: 'Daily check-in;每日签到;Check-in diário',
    type: 5,
    category: 1,
    prizeValue: 1,
    status: -1,
  },
  {
    id: '1002',
    name: 'Welcome bonus;新人奖励;Bônus de boas-vindas',
    type: 1,
    category: 2,
    prizeValue: 5,
    status: 0,
  },
  {
    id: '1003',
    name: 'First deposit;首次充值;Primeiro depósito',
    type: 1,
    category: 2,
    prizeValue: 10,
    status: -1,
  },
  {
    id: '1004',
    name: 'Trading week;交易周;Semana de trading',
    type: 1,
    category: 3,
    prizeValue: 50,
    status: -1,
  },
]

const messages = [
  { content: 'Welcome to Yavro. Set a fund password before your first withdrawal.', ago: 2 * day },
  { content: 'Scheduled maintenance is complete. All markets are open.', ago: day / 2 },
]

export const rewardRoutes = (): Routes => {
  const claimed = new WeakMap<User, Set<string>>()
  const checkIns = new WeakMap<User, string>()
  const claimsOf = (user: User) => {
    if (!claimed.has(user)) claimed.set(user, new Set())
    return claimed.get(user)!
  }

  return {
    'GET /api/activity/task': ({ user }) => {
      const done = user && claimsOf(user)
      const data = tasks.map((task) => ({
        ...task,
        subname: task.name,
        userActivityId: task.id,
        status: done?.has(task.id) ? 1 : user ? task.status : -1,
        currency: 'USDT',
        platform: 'android,ios',
        isVisible: true,
        createTime: Date.now() - 30 * day,
        expireTime: Date.now() + 30 * day,
      }))
      return { data }
    },
    'POST /api/activity/take': (call) => {
      const user = signedIn(call)
      const { userActivityId } = take(call.query, ['userActivityId'])
      const task = tasks.find(({ id }) => id === userActivityId)
      if (task?.status !== 0 || claimsOf(user).has(task.id)) throw new Refusal('Nothing to claim')
      claimsOf(user).add(task.id)
      user.bonus += task.prizeValue
      return {}
    },
    'POST /api/user/checkin/sign': (call) => {
      const user = signedIn(call)
      const today = new Date().toDateString()
      if (checkIns.get(user) === today) throw new Refusal('Duplicate check-in')
      checkIns.set(user, today)
      user.bonus += checkInPrize
      return {}
    },
    'GET /api/home/kefu.htm': (call) => {
      signedIn(call)
      const { size } = take(call.query, ['action', 'size'])
      const data = messages.map(({ content, ago }) => ({ content, time: Date.now() - ago }))
      return { data: data.slice(0, Number(size)) }
    },
  }
}
