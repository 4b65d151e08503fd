import type { Exchange } from '../../Exchange'
import { Refusal, take } from '../../http'
import type { Routes } from '../../routes'
import { signedIn, type User } from '../../Users'
import { loginsOf } from './logins'

const pictureLimit = 2_000_000

const detail = (user: User) => ({
  userId: user.id,
  account: user.email || user.fullPhone,
  email: user.email || null,
  phone: user.fullPhone || null,
  countryCode: Number(user.countryCode) || 55,
  principal: 0,
  facebookUuid: user.social.FACEBOOK ?? null,
  twitterUuid: user.social.TWITTER ?? null,
  googleUuid: user.social.GOOGLE ?? null,
  username: user.nickname,
  usernameNo: 0,
  avatar: user.avatar || null,
  unread: 0,
  pw_l: user.passwordDigest ? 1 : 0,
  pw_w: user.fundPasswordDigest ? 1 : 0,
  refer: user.referralCode,
  contractMoney: user.margin.free('USDT').toNumber(),
  contractLucky: user.bonus,
  contractGame: user.demo.free('USDT').toNumber(),
  kyc: Number(user.kyc?.currentLevel ?? 0),
  localCurrency: 'USD',
  bindEmail: !!user.email,
  bindPhone: !!user.phone,
  bindPassword: !!user.fundPasswordDigest,
  bindGoogle: !!user.authenticatorCode,
})

const settingDefaults = {
  tp: 10,
  sl: -0.9,
  overnight: true,
  confirmPlace: true,
  confirmClose: true,
  gameTouch: false,
  gameConfirm: true,
  gameBill: true,
  spotConfirmPlace: true,
  spotConfirmClose: true,
  perpetualConfirmPlace: true,
  perpetualConfirmClose: true,
}
const settingNames = Object.keys(settingDefaults)

type Address = { id: number } & Record<string, unknown>

const books = new WeakMap<User, Address[]>()
let lastId = 0

export function addAddress(user: User, fields: Record<string, string>) {
  lastId += 1
  books.set(user, [...(books.get(user) ?? []), { id: lastId, ...fields }])
}

export const profileRoutes = ({ users }: Exchange): Routes => {
  const settings = new WeakMap<User, Record<string, unknown>>()

  return {
    'GET /api/user/detail': (call) => ({ user: detail(signedIn(call)) }),
    'GET /api/user/setting/detail': (call) => ({ data: settings.get(signedIn(call)) ?? settingDefaults }),
    'POST /api/user/setting/update': (call) => {
      const user = signedIn(call)
      const fields = Object.entries(take(call.query, settingNames))
      const values = fields.map(([name, text]) => [name, JSON.parse(text)])
      settings.set(user, Object.fromEntries(values))
      return {}
    },
    'GET /api/user/login-history': (call) => {
      const { page, rows } = take(call.query, ['page', 'rows'])
      const all = loginsOf(signedIn(call), call.session.id)
      const start = (Number(page) - 1) * Number(rows)
      const data = all.slice(start, start + Number(rows))
      return { page: Number(page), rows: Number(rows), total: all.length, data }
    },
    'POST /api/user/update-username': (call) => {
      const user = signedIn(call)
      const { username } = take(call.query, ['username'])
      if (!username.trim() || username.length > 20) throw new Refusal('Invalid nickname')
      if ((users.nicknamed(username) ?? user) !== user) throw new Refusal('This username already exists')
      user.nickname = username
      return {}
    },
    'POST /api/mine/profile/uploadAvatar': (call) => {
      const { image } = call.files
      if (!image?.type.startsWith('image/')) throw new Refusal('A picture is needed')
      if (image.bytes.length > pictureLimit) throw new Refusal('The picture is too large')
      signedIn(call).avatar = `data:${image.type};base64,${image.bytes.toString('base64')}`
      return {}
    },
    'GET /api/user/withdraw-address/list': (call) => ({ data: books.get(signedIn(call)) ?? [] }),
    'POST /api/user/withdraw-address/create': (call) => {
      const user = signedIn(call)
      const fields = take(call.query, ['address', 'remark', 'chain', 'currency'], ['withdrawTag'])
      if (!fields.address) throw new Refusal('An address is needed')
      addAddress(user, fields)
      return {}
    },
    'POST /api/user/withdraw-address/delete/*': (call) => {
      const user = signedIn(call)
      const book = books.get(user) ?? []
      const left = book.filter(({ id }) => String(id) !== call.rest)
      if (left.length === book.length) throw new Refusal('Unknown address')
      books.set(user, left)
      return {}
    },
  }
}
