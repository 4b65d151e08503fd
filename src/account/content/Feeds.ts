/*
 * Loads news, posts and calendar events, and keeps the latest state of each for observers. A
 * method sends its request, checks after the wait whether the answer is still wanted, and only
 * then replaces the state in one action. Turn counters make that check for the two paged lists,
 * and the wanted date does for the calendar. Failed requests reject to the caller and leave the
 * shown lists as they were.
 */
import dayjs from 'dayjs'
import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Req } from '@/core/net/Req'
import {
  articleAnswer,
  type CalendarEvent,
  calendarAnswer,
  type NewsAnswer,
  newsAnswer,
  type Tweet,
  type TwitterList,
  tweetAnswer,
  twitterList,
} from './answers'

const { common } = apiPaths
const categories = ['crypto-cn', 'crypto-en', 'fin-cn', 'fin-en']

export type NewsQuery = { page?: number; size?: number; type?: number; lang?: string }
export type TweetQuery = { page?: number; listId?: string; authorId?: string }
type Category = { listIds: string[]; authorIds: string[] }

/**
 * Reads each time once, before sorting. A date that can't be parsed gives NaN, which becomes 0 and
 * puts the item behind those with later dates.
 */
const newestFirst = <Item extends object, Name extends keyof Item>(list: Item[], name: Name): Item[] =>
  list
    .map((item) => ({ item, time: dayjs(String(item[name])).valueOf() || 0 }))
    .sort((a, b) => b.time - a.time)
    .map(({ item }) => item)

/** What others write about the markets: news, posts and the economic calendar. */
export class Feeds {
  /** The last answer about the news, with the items of all pages so far. */
  news: Partial<NewsAnswer> = {}
  newsPage = 1
  newsTotalPage: number | null = null
  twitterList: TwitterList[] = []
  twitterContents: { tweets?: Tweet[]; total?: number } = {}
  twitterPage = 1
  /** A day's events with their day, "YYYYMMDD". */
  calendar: { date?: string; newsData?: CalendarEvent[] } = {}
  /** Page 1 starts a new list; pages that were asked for before it must not be added to that list. */
  private newsTurn = 0
  private twitterTurn = 0
  /**
   * The date of the latest call, which may still be waiting for its answer.
   */
  private wantedDate?: string

  constructor(private readonly req: Req) {
    makeObservable(this, {
      news: observableRef,
      newsPage: observable,
      twitterList: observableRef,
      twitterContents: observableRef,
      twitterPage: observable,
      calendar: observableRef,
      newsList: computed,
      clearNewsList: action,
      resetNewsPage: action,
    })
  }

  get newsList() {
    return this.news.newsList?.list
  }

  get tweets() {
    return this.twitterContents.tweets
  }

  get calenderList() {
    return this.calendar.newsData ?? []
  }

  /** The lists by category, with the authors of each. */
  get twitterCategories(): Record<string, Category> {
    const named = categories.map(
      (name) => [name, this.twitterList.filter((list) => list.name === name)] as const,
    )
    // A category without lists is left out, so a lookup by name can give undefined. An author who
    // is in several lists of a category appears once.
    return Object.fromEntries(
      named
        .filter(([, lists]) => lists.length)
        .map(([name, lists]) => [
          name,
          {
            listIds: lists.map(({ id }) => id),
            authorIds: [...new Set(lists.flatMap(({ member }) => member?.authorIds ?? []))],
          },
        ]),
    )
  }

  /** Loads a page of the news and adds it to those before; sends nothing beyond the last page. */
  async updateNewsList({ page = 1, size = 10, type = 0, lang }: NewsQuery = {}) {
    // Null means that the number of pages isn't known yet, so the request goes out.
    if (this.newsTotalPage !== null && page > this.newsTotalPage) return undefined
    if (page === 1) this.newsTurn += 1
    // Taken before the wait: if page 2 is asked for in turn 1 and page 1 then starts turn 2, the
    // late page 2 no longer matches and isn't added.
    const turn = this.newsTurn
    const request = { url: common.getNewsList, data: { type, page, size, lang }, answer: newsAnswer }
    const answer = await this.req.connect(request)
    const { list, page: loaded = 1, totalPage = null } = answer.newsList
    // An empty page changes neither the items nor the page numbers.
    if (!list.length) return undefined
    if (turn !== this.newsTurn) return answer
    const before = page === 1 ? [] : (this.newsList ?? [])
    runInAction(() => {
      const all = newestFirst([...before, ...list], 'date')
      this.news = { ...answer, newsList: { ...answer.newsList, list: all } }
      this.newsPage = loaded
      this.newsTotalPage = totalPage
    })
    return answer
  }

  async getNewsDetail(id?: number | string) {
    return id
      ? this.req.connect({ url: common.getNewsDetail, data: { id }, answer: articleAnswer })
      : undefined
  }

  /**
   * Raising the turn keeps answers that are still on their way from filling the cleared list
   * again.
   */
  clearNewsList() {
    this.newsPage = 1
    this.news = {}
    this.newsTotalPage = null
    this.newsTurn += 1
  }

  /**
   * Leaves the items in place; without a known last page, the next request isn't held back.
   */
  resetNewsPage() {
    this.newsPage = 1
    this.newsTotalPage = null
  }

  async updateTwitterList() {
    const lists = is.data(is.list(twitterList))
    const answer = await this.req.connect({ url: common.twitterList, answer: lists })
    const { data } = answer
    if (!data.length) return undefined
    runInAction(() => {
      this.twitterList = data
    })
    return answer
  }

  /** Loads a page of the posts of some lists and authors, given as ids joined by ",". */
  async updateTwitterListContents({ page = 1, listId, authorId }: TweetQuery = {}) {
    const { tweets = [], total } = this.twitterContents
    // With 40 posts loaded and a total of 40 there is nothing more to ask for. Page 1 is exempt,
    // so a refresh goes out.
    if (page !== 1 && total !== undefined && total <= tweets.length) return undefined
    if (page === 1) this.twitterTurn += 1
    const turn = this.twitterTurn
    const request = { url: common.twitterMember, data: { page, listId, authorId }, answer: tweetAnswer }
    const answer = await this.req.connect(request)
    // Later objects win in Object.assign, so the reversed copy lets the first entry count for an
    // author who occurs twice.
    const authors = Object.assign({}, ...[...answer.data].reverse())
    if (turn !== this.twitterTurn) return answer
    const posts = answer.tweets.map((tweet) => ({
      ...tweet,
      listId: authors[tweet.author_id]?.listId,
    }))
    runInAction(() => {
      // Page 1 keeps the order of the answer; from the next page on, all posts are sorted together
      // by time.
      const all = page === 1 ? posts : newestFirst([...(this.tweets ?? []), ...posts], 'created_at')
      this.twitterContents = { tweets: all, total: answer.total }
      this.twitterPage = page
    })
    return answer
  }

  /** Loads a day's events. With overlapping calls, the last one wins. */
  async updateCalendar(date: string) {
    this.wantedDate = date
    const request = { url: common.calendar, data: { date }, answer: calendarAnswer }
    const answer = await this.req.connect(request)
    // If the 1st and then the 2nd are asked for, a late answer for the 1st is dropped here.
    if (!answer.news || date !== this.wantedDate) return undefined
    runInAction(() => {
      this.calendar = { ...answer.news, date }
    })
    return answer
  }
}
