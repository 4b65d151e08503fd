/*
 * Describes the three lists of the dashboard as data: the heads of each and a function that
 * fetches one page and turns it into rows. Each fetch builds the shared query, asks the agent,
 * checks the answer in pageOf and maps its entries to cells of text. The view needs no knowledge
 * of the server's answers, apart from the member that a team row carries along.
 */
import dayjs from 'dayjs'
import type { Agent, ReferralQuery } from '@/account/Agent'
import type { TeamMember } from '@/account/referralAnswers'
import type { Page } from '@/core/lists/PagedList'
import { UnreadableAnswer } from '@/core/net/answers'
import { figure } from '@/core/numbers/figure'
import { serverDay } from '@/core/time/serverTime'
import { TimeZone } from '@/core/time/TimeZone'
import { percentOf } from '../referralFigures'

/** A text with the smaller one under it. */
export type Cell = [main: string, second?: string]
/**
 * The member is set for team rows only; its presence is what makes ReferralList draw the upgrade
 * button.
 */
type Content = { cells: Cell[]; member?: TeamMember }
/**
 * The key has to be unique over all loaded pages, not just within one.
 */
export type ReferralRow = Content & { key: string }
export type ListName = 'referee' | 'commission' | 'team'

const pageSize = 20
const firstDay = '2019-12-29'

/**
 * A missing time, 0 and an empty text all give "-".
 */
const dateOf = (time?: number | string) => (time ? TimeZone.formatDate(dayjs(time).valueOf()) : '-')

/**
 * The last day is worked out on each call, so a page fetched after midnight already covers the new
 * day.
 */
function queryOf(page: number): ReferralQuery {
  return { page, rows: pageSize, dateGe: firstDay, dateLe: serverDay() }
}

/** Of the codes that mean success elsewhere, only the number 200 counts here. */
function pageOf<Row>(
  { code, data }: { code?: unknown; data: { list: Row[] } },
  rowOf: (row: Row, place: number) => ReferralRow,
): Page<ReferralRow> {
  // The text "200" is refused as well. The fetch functions are async, so this reaches the list as
  // a rejected promise.
  if (code !== 200) throw new UnreadableAnswer()
  return { rows: data.list.map(rowOf) }
}

/**
 * The number and order of the heads must match the cells that fetchPage builds.
 */
type List = { heads: string[]; fetchPage: (agent: Agent, page: number) => Promise<Page<ReferralRow>> }

/** The dashboard's lists: the dictionary keys of their columns, and their pages ready to show. */
export const referralLists: Record<ListName, List> = {
  referee: {
    heads: ['refer.username', 'refer.registerTime'],
    // A user without a uid is keyed by page and place, such as "2/0" for the first entry of page
    // 2.
    fetchPage: async (agent, page) =>
      pageOf(await agent.getUserList({ ...queryOf(page), currency: 'USDT' }), (user, place) => ({
        key: String(user.uid ?? `${page}/${place}`),
        cells: [[user.username], [dateOf(user.registerTime)]],
      })),
  },
  commission: {
    heads: ['refer.username', 'refer.time', 'refer.commissions'],
    // One user can be paid several times, so the name can't be the key; page and place tell the
    // payments apart.
    fetchPage: async (agent, page) =>
      pageOf(await agent.getCommissionList({ ...queryOf(page), type: 1 }), (paid, place) => ({
        key: `${page}/${place}`,
        cells: [[paid.sname], [dateOf(paid.createTime)], [figure(paid.money)]],
      })),
  },
  team: {
    heads: ['refer.usernameDateReg', 'refer.timeSizeTraders', 'refer.commissionRate1'],
    // The whole member travels with the row because the upgrade sheet needs its uid and ratio. A
    // ratio of 0.07 is shown as "7%".
    fetchPage: async (agent, page) =>
      pageOf(await agent.getTeamList({ ...queryOf(page), type: 1, currency: 'USDT' }), (member) => ({
        key: String(member.uid),
        member,
        cells: [
          [member.username, dateOf(member.registerTime)],
          [figure(member.invites), figure(member.trading)],
          [`${percentOf(member.ratio)}%`],
        ],
      })),
  },
}
