/*
 * Maps GET paths to handlers that turn the content desk, the feeds and the campaign list into
 * replies, without keeping state of their own. Handlers with query fields pick them by name
 * through take and return a plain object, while pictures go out as a Page of SVG text. Lists are
 * cut by pageOf, and drawn labels go through escaped first. Unknown actions, articles and posters
 * end in a Refusal.
 */
import { campaigns } from '../desks/promotions/campaigns'
import { isPosterKind, poster } from '../desks/promotions/posters'
import type { Exchange } from '../Exchange'
import { Refusal, take } from '../http'
import { Page, type Routes } from '../routes'
import { countries } from './user/countries'

/**
 * Turns < and & into numeric references, so "a<b" becomes "a&#60;b" and cannot open a tag in the
 * SVG. Quotes stay as they are, which suits element text but not attribute values.
 */
const escaped = (text: string) => text.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/**
 * The letters are a quarter of the height, capped at 28: a height of 32 gives 8, a height of 200
 * gives 28.
 */
const drawing = (width: number, height: number, text: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><rect width="${width}" height="${height}" fill="#0e4360"/><text x="50%" y="55%" font-family="sans-serif" font-size="${Math.min(height / 4, 28)}" text-anchor="middle" fill="#eee">${escaped(text)}</text></svg>`

/** Logo hosts respond to a missing file with an XML error. */
const noSuchFile = '<?xml version="1.0" encoding="UTF-8"?>\n<Error><Code>NoSuchKey</Code></Error>'

/**
 * Pages count from 1: page "2" of size 10 takes indexes 10 to 19. A page past the end is an empty
 * list.
 */
const pageOf = <Item>(list: Item[], page: string, size: number) =>
  list.slice((Number(page) - 1) * size, Number(page) * size)

/** What anybody may read: coins, rates, countries, banners, notices and feeds. */
export const contentRoutes = ({ content, feeds }: Exchange): Routes => ({
  'GET /api/home/currency/list': ({ query }) => {
    take(query, [])
    return { data: content.coinList }
  },
  'GET /api/home/currency/rates': ({ query }) => ({ data: content.rates(take(query, ['des']).des) }),
  'GET /api/home/country/list': ({ query }) => {
    take(query, [])
    return { countryCode: '55', data: countries }
  },
  'GET /api/index.htm': ({ query, language, headers }) => {
    if (take(query, ['action']).action !== 'carousel') throw new Refusal('Unknown action')
    return { banners: content.banners(language, headers.host ?? '') }
  },
  'GET /api/quizPool/v2/poolInfo': ({ query }) => {
    take(query, [])
    return { data: { poolPrize: 128430.52 } }
  },
  'GET /api/discover/index.htm': ({ query, language }) => ({
    notices: content.notices(language, take(query, ['type']).type.split(',')),
  }),
  'GET /api/news/newsList.htm': ({ query, headers }) => {
    const { page, size, lang } = take(query, ['type', 'page', 'size', 'lang'])
    const news = feeds.news(lang, headers.host ?? '')
    // The list leaves out each article's content; newsDetail returns the article whole.
    const list = pageOf(news, page, Number(size)).map(({ content: _, ...item }) => item)
    // A started page counts: 21 articles at size 10 make 3 pages, and no articles make 0.
    const totalPage = Math.ceil(news.length / Number(size))
    return { newsList: { list, page: Number(page), totalPage } }
  },
  'GET /api/news/newsDetail.htm': ({ query, headers }) => {
    const { id } = take(query, ['id'])
    const news = feeds.article(id, headers.host ?? '')
    if (!news) throw new Refusal('No such article')
    return { news }
  },
  'GET /twitter/v1/lists': () => ({ data: feeds.twitterLists }),
  'GET /twitter/v1/member': ({ query }) => {
    const { page, listId, authorId } = take(query, ['page', 'listId', 'authorId'])
    // Only the author ids choose the posts; listId affects nothing but data below.
    const posts = feeds.tweets(authorId.split(','))
    const lists = feeds.twitterLists.filter(({ id }) => listId.split(',').includes(id))
    // Each chosen list becomes one object keyed by author: list 7 with authors a and b gives a and
    // b, each holding listId 7.
    const data = lists.map(({ id, member }) =>
      Object.fromEntries(member.authorIds.map((author) => [author, { listId: id }])),
    )
    return { tweets: pageOf(posts, page, 10), total: posts.length, data }
  },
  'GET /api/news/calendar.htm': ({ query }) => ({
    news: { newsData: feeds.calendar(take(query, ['date']).date) },
  }),
  'GET /vmicon/*': ({ rest }) => {
    const code = rest.replace(/\.svg$/, '')
    return new Page('image/svg+xml', code === 'HBAR' ? drawing(32, 32, 'H') : noSuchFile)
  },
  'GET /dev/posters/*': ({ rest }) => {
    // The path reads kind/language/campaign.svg. The defaults keep kind and language strings on a
    // short path, and a missing file name matches no campaign.
    const [kind = '', language = '', file] = rest.split('/')
    const campaign = campaigns.find(({ name }) => `${name}.svg` === file)
    if (!campaign || !isPosterKind(kind)) throw new Refusal('No such picture')
    return new Page('image/svg+xml', poster(campaign, kind, language))
  },
  'GET /dev/sketches/*': ({ rest }) => new Page('image/svg+xml', feeds.sketch(rest.replace(/\.svg$/, ''))),
  'GET /dev/pictures/*': ({ rest }) => {
    // "300x120/Hello.svg" yields width 300, height 120 and the text Hello, which may be
    // percent-encoded.
    const [, width, height, text = ''] = /^(\d+)x(\d+)\/(.*)\.svg$/.exec(rest) ?? []
    return new Page('image/svg+xml', drawing(Number(width), Number(height), decodeURIComponent(text)))
  },
})
