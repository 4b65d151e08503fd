import type { Exchange } from '../Exchange'
import { Refusal, take } from '../http'
import { Page, type Routes } from '../routes'

const escaped = (text: string) => text.replace(/[<&]/g, (sign) => `&#${sign.charCodeAt(0)};`)

const drawing = (width: number, height: number, text: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><rect width="${width}" height="${height}" fill="#0e4360"/><text x="50%" y="55%" font-family="sans-serif" font-size="${Math.min(height / 4, 28)}" text-anchor="middle" fill="#eee">${escaped(text)}</text></svg>`

/** The hosts of logo files answer a missing one with a document of their own. */
const noSuchFile = '<?xml version="1.0" encoding="UTF-8"?>\n<Error><Code>NoSuchKey</Code></Error>'

const pageOf = <Item>(list: Item[], page: string, size: number) =>
  list.slice((Number(page) - 1) * size, Number(page) * size)

const countries = [
  { id: 1, countryCode: '86', nameCn: '中国', nameEn: 'China' },
  { id: 2, countryCode: '1', nameCn: '美国', nameEn: 'United States' },
  { id: 3, countryCode: '55', nameCn: '巴西', nameEn: 'Brazil' },
  { id: 4, countryCode: '44', nameCn: '英国', nameEn: 'United Kingdom' },
  { id: 5, countryCode: '64', nameCn: '新西兰', nameEn: 'New Zealand' },
]

/** What anybody may read: coins, rates, countries, banners, notices and feeds. */
export const contentRoutes = ({ content }: Exchange): Routes => ({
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
    const news = content.news(lang, headers.host ?? '')
    const list = pageOf(news, page, Number(size)).map(({ content: _, ...item }) => item)
    const totalPage = Math.ceil(news.length / Number(size))
    return { newsList: { list, page: Number(page), totalPage } }
  },
  'GET /api/news/newsDetail.htm': ({ query, language, headers }) => {
    const { id } = take(query, ['id'])
    const news = content.news(language, headers.host ?? '').find((item) => String(item.id) === id)
    if (!news) throw new Refusal('No such article')
    return { news }
  },
  'GET /twitter/v1/lists': () => ({ data: content.twitterLists }),
  'GET /twitter/v1/member': ({ query, headers }) => {
    const { page, listId, authorId } = take(query, ['page', 'listId', 'authorId'])
    const posts = content.tweets(authorId.split(','), headers.host ?? '')
    const lists = content.twitterLists.filter(({ id }) => listId.split(',').includes(id))
    const data = lists.map(({ id, member }) =>
      Object.fromEntries(member.authorIds.map((author) => [author, { listId: id }])),
    )
    return { tweets: pageOf(posts, page, 10), total: posts.length, data }
  },
  'GET /api/news/calendar.htm': ({ query }) => ({
    news: { newsData: content.calendar(take(query, ['date']).date) },
  }),
  'GET /vmicon/*': ({ rest }) => {
    const code = rest.replace(/\.svg$/, '')
    return new Page('image/svg+xml', code === 'HBAR' ? drawing(32, 32, 'H') : noSuchFile)
  },
  'GET /dev/pictures/*': ({ rest }) => {
    const [, width, height, text = ''] = /^(\d+)x(\d+)\/(.*)\.svg$/.exec(rest) ?? []
    return new Page('image/svg+xml', drawing(Number(width), Number(height), decodeURIComponent(text)))
  },
})
