/*
 * Tests PagedList with a server answered by hand: each fetch is queued in `asked`, and a test
 * settles the requests in whatever order it needs. Fake timers control retries and quiet times,
 * and switching the login off and on stands for a change of user.
 */
import { Store } from '../Store'
import { type Page, PagedList, type PagedListOptions } from './PagedList'

/**
 * Indexed by the order of the requests, not by page number: after a reload, page 1 can be at index
 * 2.
 */
let asked: { page: number; resolve: (page: Page<number>) => void; reject: () => void }[]

const pass = (time: number) => jest.advanceTimersByTimeAsync(time)
const pages = () => asked.map(({ page }) => page)

function start(options: Partial<PagedListOptions<number>> = {}) {
  const list = new PagedList<number>({
    fetchPage: (page) => new Promise((resolve, reject) => asked.push({ page, resolve, reject })),
    keyOf: (row) => row,
    ...options,
  })
  list.reload()
  return list
}

/**
 * Waiting zero milliseconds lets the list's promise callbacks run before the test goes on.
 */
async function answer(at: number, rows: number[], isLast?: boolean) {
  asked[at]?.resolve({ rows, isLast })
  await pass(0)
}

beforeEach(() => {
  jest.useFakeTimers()
  Store.setLogin(true)
  asked = []
})
afterEach(() => jest.useRealTimers())

it('loads one page at a time, repeats no row, and ends when the server repeats a page', async () => {
  const list = start()
  list.loadNext()
  await answer(0, [1, 2])
  for (const at of [1, 2]) {
    list.loadNext()
    list.loadNext()
    // Page 2 shares row 2 with page 1 and adds only row 3. Page 3 adds nothing new, which marks
    // the end although no answer said `isLast`.
    await answer(at, [2, 3])
  }
  list.loadNext()
  expect([pages(), list.rows, list.isAtEnd]).toEqual([[1, 2, 3], [1, 2, 3], true])
})

it('drops an overtaken answer, and counts from the first page again after a reload', async () => {
  const list = start()
  await answer(0, [1])
  list.loadNext()
  list.reload()
  await answer(2, [7])
  // This is the page 2 asked for before the reload. Its `isLast` must be dropped with its rows, or
  // the next call would load nothing.
  await answer(1, [2], true)
  list.loadNext()
  expect([pages(), list.rows]).toEqual([[1, 2, 1, 2], [7]])
})

it.each([
  ['was cut short', ['loadNext', 'stop', 'open']],
  ['was refused during a reload', ['reload', 'loadNext']],
] as const)('loads a page that %s, because the view asks for it only once', async (_, acts) => {
  const list = start()
  await answer(0, [2, 1])
  for (const act of acts) list[act]()
  await answer(asked.length - 1, [2, 1])
  // Nothing calls `loadNext` between these two answers, so the list itself must have asked for
  // page 2 once page 1 was there.
  await answer(asked.length - 1, [0])
  expect([pages().slice(-2), list.rows]).toEqual([
    [1, 2],
    [2, 1, 0],
  ])
})

it("never shows the answer to an earlier user's request", async () => {
  const list = start()
  Store.setLogin(false)
  Store.setLogin(true)
  await answer(0, [1])
  expect([pages(), list.rows]).toEqual([[1, 1], []])
})

it("asks anew, and tells of nothing, when an earlier user's request fails", async () => {
  const onFailure = jest.fn()
  const list = start({ onFailure })
  Store.setLogin(false)
  Store.setLogin(true)
  // The failure belongs to the earlier login, so it must neither set `hasFailed` nor reach
  // `onFailure`.
  asked[0]?.reject()
  await pass(0)
  expect([pages(), list.hasFailed, onFailure.mock.calls]).toEqual([[1, 1], false, []])
})

it.each([
  ['above the later pages', [5, 4], [5, 4, 3, 2, 1]],
  ['alone when there would be a gap', [9, 8], [9, 8]],
])('shows a new first page %s when it is opened again', async (_, first, rows) => {
  const list = start()
  await answer(0, [4, 3])
  list.loadNext()
  await answer(1, [2, 1])
  list.open()
  // The old rows stay visible, with no loading state, until the new first page arrives.
  expect([list.rows, list.isLoading]).toEqual([[4, 3, 2, 1], false])
  // [5, 4] meets the old rows at 4, so only 5 is put on top. [9, 8] shares no row with them, so
  // rows in between could be missing and the old ones go.
  await answer(2, first)
  expect(list.rows).toEqual(rows)
})

it.each(['open', 'reload'] as const)("drops another user's rows at %s", async (load) => {
  const list = start()
  await answer(0, [1])
  Store.setLogin(false)
  Store.setLogin(true)
  list[load]()
  // No answer has come for the second request yet, so the old rows must be gone as soon as the
  // call returns.
  expect([pages(), list.rows]).toEqual([[1, 1], []])
})

it.each<[string, (list: PagedList<number>) => void]>([
  ['it is stopped', (list) => list.stop()],
  ['the login ends', () => Store.setLogin(false)],
])('repeats a failed load, less and less often, until %s', async (_, end) => {
  const list = start()
  asked[0]?.reject()
  await pass(3000)
  asked[1]?.reject()
  await pass(5900)
  // The first repeat came within 3000 ms, but 5900 ms after the second failure there is still no
  // third request.
  expect(pages()).toEqual([1, 1])
  end(list)
  await pass(60_000)
  expect([pages(), list.hasFailed, list.isLoading]).toEqual([[1, 1], true, false])
})

it('keeps a call for the next page that falls into the quiet time', async () => {
  const list = start({ quietTime: 1000 })
  await answer(0, [1])
  list.loadNext()
  list.refresh()
  await pass(999)
  expect(pages()).toEqual([1])
  // The quiet time counts from the answer: nothing is asked at 999 ms, and page 2 follows at 1000
  // ms. The `refresh` adds no request for page 1.
  await pass(1)
  expect(pages()).toEqual([1, 2])
})

it('loads nothing right after a reload during which the end was reported, if it has a quiet time', async () => {
  const list = start({ quietTime: 1000 })
  await answer(0, [1])
  list.reload()
  list.loadNext()
  await answer(1, [1])
  // Unlike in a list without a quiet time, the call made during the reload is not caught up on.
  await pass(2000)
  expect(pages()).toEqual([1, 1])

  // While a load fails, the user sees and scrolls the old rows.
  list.reload()
  asked[2]?.reject()
  await pass(0)
  // Made after the failure, this call is kept, and page 2 follows once the retry is answered.
  list.loadNext()
  list.retry()
  await answer(3, [1])
  expect(pages()).toEqual([1, 1, 1, 1, 2])
})

it('goes past a page that has nothing to show', async () => {
  const list = start()
  // An empty page that isn't the last makes the list ask for page 2 without a call from the view.
  await answer(0, [], false)
  await answer(1, [5], true)
  expect([pages(), list.rows]).toEqual([[1, 2], [5]])
})
