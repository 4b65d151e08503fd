import { checkInTask, type Task, tasks } from '../../desks/promotions/tasks'
import { type Text, textIn } from '../../desks/textIn'
import type { Exchange } from '../../Exchange'
import { Refusal, take } from '../../http'
import { MONEY_IN, note } from '../../ledger'
import type { Routes } from '../../routes'
import { day, dayText } from '../../serverTime'
import { signedIn, type User } from '../../Users'

const messages = [
  {
    content: [
      'Welcome to Yavro. Set a fund password before your first withdrawal.',
      '欢迎来到 Yavro。首次提现前，请先设置资金密码。',
      'Boas-vindas à Yavro. Crie uma senha de fundos antes do primeiro saque.',
    ],
    ago: 2 * day,
  },
  {
    content: [
      'Scheduled maintenance is complete. All markets are open.',
      '例行维护已完成，所有市场均已开放。',
      'A manutenção programada terminou. Todos os mercados estão abertos.',
    ],
    ago: day / 2,
  },
] satisfies { content: Text; ago: number }[]

/** The day of each user's last check-in. */
const checkIns = new WeakMap<User, string>()

/** Lets the user check in once more today. */
export const forgetCheckIn = (user: User) => checkIns.delete(user)

function reward(user: User, { prizeValue, name }: Task) {
  user.bonus += prizeValue
  note(user, ['bonus'], { type: MONEY_IN, currency: 'USDT', money: prizeValue, explain: name[0] })
}

export const rewardRoutes = (exchange: Exchange): Routes => {
  const claimed = new WeakMap<User, Set<Task>>()
  const statusOf = (task: Task, user?: User) => {
    if (user && claimed.get(user)?.has(task)) return 1
    return user && task.isDone?.(user, exchange) ? 0 : -1
  }

  return {
    'GET /api/activity/task': ({ user }) => ({
      data: tasks.map((task) => ({
        ...task,
        name: task.name.join(';'),
        subname: task.subname.join(';'),
        userActivityId: `${user?.id ?? ''}${task.id}`,
        status: statusOf(task, user),
        currency: 'USDT',
        platform: 'android,ios,iosChina',
        isVisible: true,
        createTime: Date.now() - 30 * day,
        expireTime: Date.now() + 30 * day,
      })),
    }),
    'POST /api/activity/take': (call) => {
      const user = signedIn(call)
      const { userActivityId } = take(call.query, ['userActivityId'])
      const task = tasks.find(({ id }) => `${user.id}${id}` === userActivityId)
      if (!task || statusOf(task, user) !== 0) throw new Refusal('Nothing to claim')
      claimed.set(user, new Set(claimed.get(user)).add(task))
      reward(user, task)
      return {}
    },
    'GET /api/activity/join/*': (call) => {
      signedIn(call)
      if (!tasks.some(({ href }) => href === call.path)) throw new Refusal('No such activity')
      return { message: textIn(call.language, ['You have joined', '报名成功', 'Inscrição confirmada']) }
    },
    'POST /api/user/checkin/sign': (call) => {
      const user = signedIn(call)
      const today = dayText(Date.now())
      if (checkIns.get(user) === today) {
        throw new Refusal(textIn(call.language, ['Duplicate check-in', '重复签到', 'Check-in duplicado']))
      }
      checkIns.set(user, today)
      reward(user, checkInTask)
      return {}
    },
    'GET /api/home/kefu.htm': (call) => {
      signedIn(call)
      const { size } = take(call.query, ['action', 'size'])
      const data = messages.map(({ content, ago }) => ({
        content: textIn(call.language, content),
        time: Date.now() - ago,
      }))
      return { data: data.slice(0, Number(size)) }
    },
  }
}
