import type { Exchange } from '../Exchange'
import { coins } from '../market/coins'

const yuanPerDollar = 7.12
const hour = 3600000
const day = 24 * hour

/** Texts in the three languages of the app, in the order of its ";"-joined texts. */
type Text = [english: string, chinese: string, portuguese: string]
const textIn = (language: string, texts: Text) =>
  texts[language.startsWith('zh') ? 1 : language.startsWith('pt') ? 2 : 0]

const headlines: Text[] = [
  [
    'Bitcoin holds its range as volumes thin out',
    '比特币成交清淡，维持区间震荡',
    'Bitcoin mantém a faixa com volume menor',
  ],
  [
    'Ethereum fees fall to a yearly low',
    '以太坊手续费降至年内低点',
    'Taxas da Ethereum caem à mínima do ano',
  ],
  ['Gold and crypto part ways again', '黄金与加密资产走势再度分化', 'Ouro e cripto voltam a divergir'],
  [
    'Funding rates turn negative on large coins',
    '主流币资金费率转负',
    'Taxas de financiamento ficam negativas',
  ],
]
const notices: Text[] = [
  ['New spot pairs are open', '新增现货交易对', 'Novos pares à vista'],
  ['Scheduled maintenance on Sunday', '周日例行维护', 'Manutenção programada no domingo'],
  ['Withdrawal fees have been lowered', '提币手续费下调', 'Taxas de saque reduzidas'],
]
const banners: Text[] = [
  ['Invite friends', '邀请好友', 'Convide amigos'],
  ['Earn every day', '每日生息', 'Renda diária'],
]
const events = [
  '美国初请失业金人数',
  '欧元区消费者物价指数年率',
  '中国制造业采购经理指数',
  '英国央行利率决议',
]

const dateText = (time: number) => new Date(time).toISOString().slice(0, 19).replace('T', ' ')

/** What the exchange publishes: coins, rates, banners, notices, news. */
export class Content {
  private readonly opened = Date.now()

  constructor(readonly exchange: Exchange) {}

  get coinList() {
    return coins.map(({ code, fullName, scale, isFiat }, index) => ({
      id: index + 1,
      code,
      name: code,
      fullName,
      scale,
      sort: index,
      unit: code,
      coinTender: !isFiat,
      fiatTender: isFiat,
      contract: code === 'USDT',
      type: isFiat ? 2 : 1,
    }))
  }

  /** The dollars that a coin is worth now. */
  dollars(code: string): number {
    if (code === 'CNY') return 1 / yuanPerDollar
    if (code === 'HBAR') return 0.1
    return Number(this.exchange.market.instrument(`${code}USDT_CC`)?.price ?? 1)
  }

  /** The price of one of each coin in `des`. */
  rates(des: string): Record<string, number> {
    const target = this.dollars(des)
    return Object.fromEntries(
      coins.map(({ code }) => [code, Number((this.dollars(code) / target).toPrecision(12))]),
    )
  }

  banners(language: string, host: string) {
    return banners
      .map((texts, index) => ({
        key: index ? '/' : '/eventCenter',
        name: '',
        nativePage: index ? 'earnPage' : '',
        nativeTargetUrl: '',
        nativeText: '',
        hrefNative: '',
        platform: 'android,ios,ch_ios',
        url: picture(host, textIn(language, texts), 442, 166),
        popUpUrl: '',
        sort: index + 1,
      }))
      .reverse()
  }

  notices(language: string, types: string[]) {
    return notices
      .map((texts, index) => ({
        id: 9000 + index,
        title: textIn(language, texts),
        content: `<p>${textIn(language, texts)}.</p>`,
        time: this.opened - index * day,
        type: [3, 4, 5][index]!,
        top: index === 0,
      }))
      .filter(({ type }) => types.includes(String(type)))
  }

  news(language: string, host: string) {
    return Array.from({ length: 23 }, (_, index) => {
      const title = textIn(language, headlines[index % headlines.length]!)
      return {
        id: 7000 + index,
        title,
        thumb: picture(host, String(index + 1), 120, 80),
        date: dateText(this.opened - index * 5 * hour),
        content: `<p>${title}.</p>`,
      }
    })
  }

  get twitterLists() {
    return ['crypto-en', 'crypto-cn', 'fin-en', 'fin-cn'].map((name, index) => ({
      id: String(100 + index),
      name,
      member: { authorIds: [`${index}1`, `${index}2`] },
    }))
  }

  tweets(authors: string[], host: string) {
    const names = authors.filter(Boolean)
    return Array.from({ length: names.length * 12 }, (_, index) => {
      const author = names[index % names.length]!
      return {
        id: `${author}-${index}`,
        author_id: author,
        username: `Desk ${author}`,
        profile_image_url: picture(host, author, 64, 64),
        created_at: new Date(this.opened - index * hour).toISOString(),
        text: `${headlines[index % headlines.length]![0]}\nhttps://yavro.test/${index}`,
      }
    })
  }

  /** The economic events of a day, "YYYYMMDD". */
  calendar(date: string) {
    return events.map((title, index) => ({
      title: `${title} ${date.slice(4, 6)}/${date.slice(6)}`,
      time_show: `${String(9 + index * 3).padStart(2, '0')}:30`,
      star: (index % 5) + 1,
      status_name: ['利多', '利空', '影响较小', '利多'][index],
      unit: '%',
      previous: '2.1',
      consensus: '2.3',
      actual: index < 2 ? '2.2' : null,
    }))
  }
}

const picture = (host: string, text: string, width: number, height: number) =>
  `http://${host}/dev/pictures/${width}x${height}/${encodeURIComponent(text)}.svg`
