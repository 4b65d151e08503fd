/*
 * Holds the banner advertisements as plain data: each entry joins wording in three languages to a
 * drawing, a colour triple and a destination. The poster function in posters.ts turns an entry
 * into an SVG, looking up the drawing by its motif name and splitting the headline at "|". Nothing
 * here runs beyond building the array, whose order is the order of the banners.
 */
import type { Text } from '../textIn'
import type { motifs } from './motifs'

/**
 * In the list below each campaign sets exactly one of key and nativePage: welcome has a key, the
 * other three a nativePage. The type leaves both optional, so the compiler does not enforce this.
 */
export type Campaign = {
  name: string
  /** Where it leads: a web target, or a path of the app. */
  key?: string
  nativePage?: string
  hasPopUp?: boolean
  /**
   * Tied to the keys of the drawings, so a misspelt or removed motif fails at compile time rather
   * than while a poster is drawn.
   */
  motif: keyof typeof motifs
  /**
   * Position decides the use: ground fills the whole picture, glow is the radial gradient that
   * fades out over it, and accent colours the kicker. All three are strings, so a swapped pair
   * still compiles.
   */
  colors: [ground: string, glow: string, accent: string]
  kicker: Text
  /** Two lines, separated by "|". */
  headline: Text
  /**
   * Drawn as one SVG text line, which does not wrap, so it has to stay short enough for the
   * narrower pop-up too.
   */
  detail: Text
}

/** What the banners advertise, in their order. */
export const campaigns: Campaign[] = [
  {
    name: 'welcome',
    key: '/eventCenter',
    hasPopUp: true,
    motif: 'gift',
    colors: ['#061633', '#0b63e5', '#5fd9ff'],
    kicker: ['NEW USERS', '新用户专享', 'NOVOS USUÁRIOS'],
    headline: [
      'Get up to 50 USDT|in welcome bonuses',
      '完成新手任务|最高领 50 USDT',
      'Ganhe até 50 USDT|em bônus',
    ],
    detail: [
      'Finish simple tasks in the Reward Hub',
      '前往奖励中心领取',
      'Conclua tarefas simples e resgate',
    ],
  },
  {
    name: 'earn',
    nativePage: 'earnPage',
    motif: 'savings',
    colors: ['#04201f', '#0a8f7d', '#7df5d6'],
    kicker: ['YAVRO EARN', 'YAVRO 理财', 'YAVRO EARN'],
    headline: ['Put your idle|coins to work', '闲置资产|每日生息', 'Faça suas moedas|renderem'],
    detail: [
      'Flexible and fixed terms, daily interest',
      '活期、定期灵活选择',
      'Prazos flexíveis e fixos, juros diários',
    ],
  },
  {
    name: 'perpetual',
    nativePage: 'perpetualPage/BTC-USDT',
    motif: 'candles',
    colors: ['#120b30', '#5630d6', '#c3a9ff'],
    kicker: ['PERPETUAL FUTURES', '永续合约', 'FUTUROS PERPÉTUOS'],
    headline: [
      'Go long or short,|around the clock',
      '多空双向|全天候交易',
      'Compre ou venda|a qualquer hora',
    ],
    detail: [
      'BTC, ETH and more, settled in USDT',
      'BTC、ETH 等合约，USDT 结算',
      'BTC, ETH e mais, liquidados em USDT',
    ],
  },
  {
    name: 'referral',
    nativePage: 'referPage',
    hasPopUp: true,
    motif: 'friends',
    colors: ['#1f1206', '#b4620f', '#ffd27d'],
    kicker: ['REFERRAL', '邀请返佣', 'INDICAÇÃO'],
    headline: ['Invite friends,|earn up to 60%', '邀请好友|最高 60% 返佣', 'Convide amigos,|ganhe até 60%'],
    detail: [
      'A share of every trading fee they pay',
      '好友每笔交易，你都有佣金',
      'Uma parte de cada taxa que eles pagam',
    ],
  },
]
