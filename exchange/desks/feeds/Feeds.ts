/*
 * Generates news, posts and an economic calendar from a few fixed stories and figures. News and
 * posts cycle through the stories and are dated back from the moment the Feeds object was made, so
 * their times stay the same between requests. Pictures are SVG texts drawn on demand, with the
 * asset's prices of the last day coming from the exchange's market. The calendar depends on the
 * requested date alone.
 */
import type { Exchange } from '../../Exchange'
import { random } from '../../random'
import { timeText } from '../../serverTime'
import { stories } from './stories'

const hour = 3600000
/**
 * article() searches both languages by id, so the two ranges must not meet. With 23 articles each
 * they cover 7000 to 7022 and 8000 to 8022.
 */
const firstNewsId = { en: 7000, zh: 8000 }
const authors = {
  'crypto-en': ['Chain Ledger', 'Block Desk'],
  'crypto-cn': ['链上日报', '区块观察'],
  'fin-en': ['Macro Wire', 'Opening Bell'],
  'fin-cn': ['宏观快讯', '财经早班车'],
}
/**
 * The sequence matters: calendar() gives an actual figure to the first four and leaves the last
 * two unpublished. The usual value is the centre around which figures are drawn.
 */
const releases: [title: string, time: string, star: number, unit: string, usual: number][] = [
  ['中国制造业采购经理指数', '09:30', 4, '', 50.1],
  ['德国工业产出月率', '15:00', 2, '%', 0.6],
  ['欧元区消费者物价指数年率', '18:00', 4, '%', 2.2],
  ['英国央行利率决议', '20:00', 5, '%', 4],
  ['美国初请失业金人数', '21:30', 3, '万人', 22.4],
  ['美国原油库存变动', '23:30', 3, '万桶', -127.4],
]
const captions = { en: 'The last 24 hours:', zh: '过去24小时走势：' }
const warnings = { en: 'This article is no investment advice.', zh: '本文不构成投资建议。' }

/** What others write about the markets: news, posts and the economic calendar. */
export class Feeds {
  /** Markup that every article gets at its end, for tests. */
  appendix = ''
  private readonly opened = Date.now()

  constructor(private readonly exchange: Exchange) {}

  news(language: string, host: string) {
    const lang = language.startsWith('zh') ? 'zh' : 'en'
    return Array.from({ length: 23 }, (_, index) => {
      const story = stories[index % stories.length]!
      const [title, text] = story[lang]
      const thumb = `http://${host}/dev/sketches/${story.asset}.svg`
      const parts = [text, captions[lang], `<img src="${thumb}" height="40">`, `<i>${warnings[lang]}</i>`]
      return {
        id: firstNewsId[lang] + index,
        title,
        thumb,
        date: timeText(this.opened - index * 5.3 * hour),
        content: parts.map((part) => `<p>${part}</p>`).join('<br>') + this.appendix,
      }
    })
  }

  article(id: string, host: string) {
    return [...this.news('en', host), ...this.news('zh', host)].find((item) => String(item.id) === id)
  }

  /** The picture of an article: its asset's last day. */
  sketch(asset: string) {
    const day = this.exchange.market.day(asset, 48)
    const [low, high] = [Math.min(...day), Math.max(...day)]
    // The 48 prices spread over x from 0 to 480. The day's low lies at y 270 and its high at 110,
    // as y grows downwards. On a flat day the divisor becomes 1, which avoids 0 / 0 and draws a
    // line at 270.
    const points = day
      .map((price, at) => `${(at * 480) / 47},${270 - (160 * (price - low)) / (high - low || 1)}`)
      .join(' ')
    // Turns the letters into a fixed colour for each asset: "GC" gives 71 * 7 + 67 = 564, so hue
    // 204.
    const hue = [...asset].reduce((sum, letter) => sum * 7 + letter.charCodeAt(0), 0) % 360
    return `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="320" viewBox="0 0 480 320" preserveAspectRatio="none">
<rect width="480" height="320" fill="hsl(${hue},40%,16%)"/>
<polygon points="0,320 ${points} 480,320" fill="hsl(${hue},50%,26%)"/>
<polyline points="${points}" fill="none" stroke="hsl(${hue},80%,66%)" stroke-width="5" stroke-linejoin="round"/>
<text x="28" y="76" font-family="sans-serif" font-size="56" font-weight="bold" fill="#eee">${asset.replace(/\W/g, '')}</text></svg>`
  }

  get twitterLists() {
    return Object.keys(authors).map((name, index) => ({
      id: String(100 + index),
      name,
      member: { authorIds: [`${index}1`, `${index}2`] },
    }))
  }

  /** An author's id is the index of the list and the number in it. The app asks for pictures over https only. */
  tweets(authorIds: string[]) {
    // Empty ids are dropped; with none left the result is an empty list.
    const ids = authorIds.filter(Boolean)
    return Array.from({ length: ids.length * 12 }, (_, index) => {
      const id = ids[index % ids.length]!
      // The id "12" means the second name of the list at index 1. An id such as "91", which has no
      // list, is shown as its own user name.
      const [category = '', names = []] = Object.entries(authors)[Number(id[0])] ?? []
      const username = names[Number(id[1]) - 1] ?? id
      // Adding the list's index makes lists start at different stories.
      const story = stories[(index + Number(id[0])) % stories.length]!
      const [title, text] = story[category.endsWith('cn') ? 'zh' : 'en']
      const avatar = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64"><rect width="64" height="64" fill="hsl(${Number(id) * 97},45%,38%)"/><text x="32" y="43" font-family="sans-serif" font-size="30" text-anchor="middle" fill="#fff">${username[0]}</text></svg>`
      return {
        id: `${id}-${index}`,
        author_id: id,
        username,
        profile_image_url: inlined(avatar),
        created_at: new Date(this.opened - index * 0.7 * hour).toISOString(),
        text: `${title}\n${text} https://yavro.test/${index}`,
        ...(index % 4 === 1 && { attachments: { image_url: inlined(this.sketch(story.asset)) } }),
      }
    })
  }

  /** The economic events of a day, "YYYYMMDD". The last ones have no figure yet. */
  calendar(date: string) {
    // The date is the seed, so a day's figures depend on how many numbers are drawn and in which
    // sequence. Another draw in between would change those that follow.
    const chance = random(Number(date))
    return releases.map(([title, time_show, star, unit, usual], index) => {
      // Figures stray from the usual value by half the width at most: for 50.1 the width is 2.505,
      // so about 1.25 either way, and for 0.6 the minimum width applies, so 0.3.
      const near = () => (usual + (chance() - 0.5) * Math.max(0.6, Math.abs(usual) / 20)).toFixed(1)
      const [previous, consensus, actual] = [near(), near(), index < 4 ? near() : null]
      const surprise = Math.sign(Number(actual ?? consensus) - Number(consensus))
      // The surprise of -1, 0 or 1 becomes an index from 0 to 2. The actual figure is a text, so
      // even "0.0" counts as published.
      const status_name = actual ? ['利空', '影响较小', '利多'][surprise + 1] : '未公布'
      return { title, time_show, star, unit, previous, consensus, actual, status_name }
    })
  }
}

/**
 * The base64 is made from UTF-8 bytes, which lets Chinese initials in the avatars through. Being a
 * const, it is set only once the module has loaded, before a method can call it.
 */
const inlined = (svg: string) => `data:image/svg+xml;base64,${Buffer.from(svg).toString('base64')}`
