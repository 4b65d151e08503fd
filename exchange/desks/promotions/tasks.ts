/*
 * Defines the reward tasks and the tests that tell whether a prize may be claimed. A test reads
 * the user and the exchange at the moment it is called and stores nothing, so claims already made
 * have to be remembered elsewhere. Tasks without a test are the check-in and the advanced ones,
 * and a caller must handle that case.
 */
import type { Exchange } from '../../Exchange'
import type { User } from '../../Users'
import type { Text } from '../textIn'

export type Task = {
  /**
   * For the trading week the id also stands at the end of href, so the two must change together.
   */
  id: string
  name: Text
  subname: Text
  /** 5 is the check-in. */
  type: number
  /** 2 is for new users. */
  category: number
  prizeValue: number
  nativePage?: string
  /** Where the user signs up for it. */
  href?: string
  /** Whether its prize may be claimed. */
  isDone?: (user: User, exchange: Exchange) => boolean
}

/**
 * Spread first into each entry, so a field written after it would override the shared value.
 */
const forNewUsers = { type: 1, category: 2 }
const advanced = { type: 1, category: 3 }

/**
 * Exported by itself and also the first entry of tasks. Both are the same object, so they can be
 * compared by identity.
 */
export const checkInTask: Task = {
  id: '1001',
  name: ['Daily check-in', '每日签到', 'Check-in diário'],
  subname: [
    'Get a bonus every day to offset your trading fees.',
    '每天领取赠金，可抵扣交易手续费。',
    'Receba um bônus por dia para abater suas taxas.',
  ],
  type: 5,
  category: 1,
  prizeValue: 1,
}

/** The reward tasks. Their prizes go to the margin account's bonus. */
export const tasks: Task[] = [
  checkInTask,
  {
    ...forNewUsers,
    id: '1002',
    name: ['Create your account', '注册账户', 'Crie sua conta'],
    subname: [
      'A welcome gift for every new member.',
      '每位新用户均可领取。',
      'Um presente para cada novo membro.',
    ],
    prizeValue: 5,
    nativePage: 'registerPage',
    // Having a User to pass in already proves that the account exists.
    isDone: () => true,
  },
  {
    ...forNewUsers,
    id: '1003',
    name: ['Verify your identity', '完成身份认证', 'Verifique sua identidade'],
    subname: [
      'It takes a few minutes and protects your account.',
      '只需几分钟，账户更安全。',
      'Leva poucos minutos e protege sua conta.',
    ],
    prizeValue: 10,
    nativePage: 'kycPage',
    // Any truthy kyc value counts; its content is not examined.
    isDone: ({ kyc }) => !!kyc,
  },
  {
    ...forNewUsers,
    id: '1004',
    name: ['Place your first spot order', '完成首笔现货委托', 'Faça sua primeira ordem à vista'],
    subname: [
      'Buy or sell any pair, of any size.',
      '任意交易对，金额不限。',
      'Compre ou venda qualquer par.',
    ],
    prizeValue: 15,
    nativePage: 'spotPage/BTCUSDT_CC',
    // Asks for open orders first and for the others only if there are none, so an order counts
    // whether or not it is still open.
    isDone: (user, { spot }) =>
      [true, false].some((isOpen) => spot.list(user, isOpen, 0, Infinity).length > 0),
  },
  {
    ...forNewUsers,
    id: '1005',
    name: ['Open your first margin position', '完成首笔杠杆交易', 'Abra sua primeira posição de margem'],
    subname: [
      'Isolated or cross margin. Demo trades do not count.',
      '逐仓、全仓均可，模拟交易不计入。',
      'Isolada ou cruzada. Operações demo não contam.',
    ],
    prizeValue: 20,
    nativePage: 'productPage/BTCUSDT',
    // Adds open and closed positions, so closing the first one does not undo the task: 0 open and
    // 1 closed still gives 1.
    isDone: (user, { margin }) =>
      margin.positions(user, false).length + margin.closed(user, false).length > 0,
  },
  {
    ...advanced,
    id: '1101',
    name: ['Trading week', '交易周', 'Semana de trading'],
    subname: [
      'Trade 10,000 USDT within seven days and share a pool of 50,000 USDT.',
      '七日内交易 10,000 USDT，瓜分 50,000 USDT 奖池。',
      'Negocie 10.000 USDT em sete dias e divida 50.000 USDT.',
    ],
    prizeValue: 50,
    nativePage: 'marketTab',
    href: '/api/activity/join/1101',
  },
  {
    ...advanced,
    id: '1102',
    name: ['Invite three friends', '邀请三位好友', 'Convide três amigos'],
    subname: [
      'Earn a commission on every trade that they make.',
      '好友每笔交易，你都可获得佣金。',
      'Ganhe comissão em cada operação deles.',
    ],
    prizeValue: 30,
    nativePage: 'referPage',
  },
]
