import * as is from '@/core/net/answers'

/** Where a banner or a reward task leads inside the app. Texts by language are joined by ";". */
export const nativeTarget = {
  nativePage: is.textOrEmpty,
  nativeTargetUrl: is.textOrEmpty,
  nativeText: is.textOrEmpty,
  hrefNative: is.textOrEmpty,
}

export const banner = is.record({
  ...nativeTarget,
  /** The kind of web target, and the address of a static one. */
  key: is.textOrEmpty,
  name: is.textOrEmpty,
  /** The platforms that it is meant for, joined by ",". */
  platform: is.textOrEmpty,
  /** The pictures of the carousel and of the pop-up. */
  url: is.textOrEmpty,
  popUpUrl: is.textOrEmpty,
  sort: is.numberOrZero,
})
export type Banner = is.Checked<typeof banner>

export const prizePool = is.record({ data: is.maybe(is.record({ poolPrize: is.maybe(is.number) })) })
export type PrizePool = is.Checked<typeof prizePool>

export const notice = is.record({
  id: is.id,
  title: is.textOrEmpty,
  /** HTML. Too long to keep on the phone. */
  content: is.textOrEmpty,
  time: is.numberOrZero,
  type: is.numberOrZero,
  /** Whether it is pinned. */
  top: is.maybe(is.flag),
})
export type Notice = is.Checked<typeof notice>

const news = is.record({ id: is.id, title: is.textOrEmpty, thumb: is.textOrEmpty, date: is.textOrEmpty })
export type News = is.Checked<typeof news>

export const newsAnswer = is.record({
  newsList: is.record({
    list: is.list(news),
    page: is.maybe(is.number),
    totalPage: is.maybe(is.number),
  }),
})
export type NewsAnswer = is.Checked<typeof newsAnswer>

const article = is.record({ title: is.textOrEmpty, date: is.textOrEmpty, content: is.textOrEmpty })
export type Article = is.Checked<typeof article>
export const articleAnswer = is.record({ news: is.maybe(article) })

export const twitterList = is.record({
  id: is.text,
  name: is.text,
  member: is.maybe(is.record({ authorIds: is.rows(is.text) })),
})
export type TwitterList = is.Checked<typeof twitterList>

const tweet = is.record({
  id: is.text,
  author_id: is.textOrEmpty,
  username: is.textOrEmpty,
  profile_image_url: is.textOrEmpty,
  created_at: is.textOrEmpty,
  text: is.textOrEmpty,
  attachments: is.maybe(is.record({ image_url: is.maybe(is.text) })),
})
export type Tweet = is.Checked<typeof tweet> & { listId?: string }

export const tweetAnswer = is.record({
  tweets: is.list(tweet),
  total: is.maybe(is.number),
  /** The list of each author. */
  data: is.list(is.byKey(is.record({ listId: is.text }))),
})

const calendarEvent = is.record({
  title: is.text,
  time_show: is.textOrEmpty,
  star: is.numberOrZero,
  status_name: is.textOrEmpty,
  unit: is.textOrEmpty,
  previous: is.maybe(is.id),
  consensus: is.maybe(is.id),
  actual: is.maybe(is.id),
})
export type CalendarEvent = is.Checked<typeof calendarEvent>

export const calendarAnswer = is.record({
  news: is.maybe(is.record({ newsData: is.list(calendarEvent) })),
})

const country = is.record({
  id: is.number,
  countryCode: is.text,
  nameCn: is.textOrEmpty,
  nameEn: is.textOrEmpty,
})
export type Country = is.Checked<typeof country>
export const countryAnswer = is.record({ countryCode: is.text, data: is.rows(country) })

/** What was liquidated in the last hours, in US dollars. */
export const liquidationTotals = is.record({
  h1TotalVolUsd: is.maybe(is.number),
  h4TotalVolUsd: is.maybe(is.number),
  h12TotalVolUsd: is.maybe(is.number),
  h24TotalVolUsd: is.maybe(is.number),
})

export const liquidation = is.record({
  dtime: is.number,
  longVolUsd: is.number,
  shortVolUsd: is.number,
  price: is.number,
  contract: is.textOrEmpty,
})
export type Liquidation = is.Checked<typeof liquidation>

export const longShortRatio = is.record({
  dtime: is.number,
  longRate: is.number,
  shortRate: is.number,
  ratio: is.number,
  contract: is.textOrEmpty,
})
export type LongShortRatio = is.Checked<typeof longShortRatio>
