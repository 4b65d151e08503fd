/*
 * Drives the order book from outside, with numbered messages, faked snapshot answers and a fake
 * clock, and checks the resulting levels and rows. Messages go in through `take`. Snapshot
 * requests end up in `asked` and stay pending until a test settles them, mostly through `answer`.
 * Nothing planned runs until `pass` or a Jest timer call moves the clock, so the order of these
 * calls is the scenario under test. The last price is a shared variable that the book reads
 * through a getter.
 */
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { background } from '@/core/timing/background'
import { DepthBook } from './DepthBook'
import type { DepthFrame } from './LiveLevels'
import { barScale } from './rows'

type Request = {
  domain?: string
  signal?: AbortSignal
  resolve: (answer: unknown) => void
  reject: (reason?: unknown) => void
}

let price: number
let asked: Request[]
let book: DepthBook<'amount'>

beforeEach(() => {
  // The fake clock also drives `performance.now`, by which the book measures how long a gap has
  // lasted and how old a snapshot is.
  jest.useFakeTimers()
  asked = []
  jest
    .spyOn(Core.Req, 'connect')
    .mockImplementation(
      ({ domain, signal }) =>
        new Promise((resolve, reject) => asked.push({ domain, signal, resolve, reject })) as never,
    )
  price = 103
  book = new DepthBook({
    code: 'BTCUSDT_CC',
    amountName: 'amount',
    digits: () => ({ price: 1, amount: 2 }),
    // One host is bare and the other has a scheme and a trailing slash, so that both forms must
    // come out as the same kind of address.
    hosts: () => ['one.test', 'https://two.test/'],
    price: () => price,
  })
  // The steps come first because rows are built from this list. The step at index 0 shows levels
  // unmerged, while "1" goes through the merging.
  book.setGroups(['0.1', '1'])
  book.setGroup('0.1')
})
afterEach(() => {
  // Cancels planned requests and ends the watch on the app state, which the tests share.
  book.stop()
  jest.restoreAllMocks()
  jest.useRealTimers()
})

/** Levels are written "price:amount price:amount" here. */
const pairs = (text: string) =>
  text
    .split(' ')
    .filter(Boolean)
    .map((level) => level.split(':').map(Number) as [number, number])
/**
 * The text is made from the frame, so two identical calls count as one repeated message and the
 * second is dropped.
 */
const take = (v: number, bids: string, asks = '', type?: number) => {
  const frame: DepthFrame = { v, type, bids: pairs(bids), asks: pairs(asks) }
  book.update(JSON.stringify(frame), frame)
}
const levels = (side: 'bids' | 'asks' = 'bids') =>
  book[side].levels.map((level) => `${Number(level.price)}:${Number(level.amount)}`).join(' ')
/**
 * Settles the newest request. Answering one that is already settled does nothing, which lets loops
 * call this at every step. Advancing by 0 ms lets the waiting code take the snapshot before the
 * test goes on.
 */
const answer = async (v: number, bids: string) => {
  const data = { v, bids: pairs(bids).map(([at, amount]) => ({ price: at, amount })) }
  asked[asked.length - 1]!.resolve({ data })
  await jest.advanceTimersByTimeAsync(0)
}
const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)

it('keeps its levels in order through inserts, changes and removals', () => {
  // With two amount decimals, 0.001 is cut to 0.00, so the level at 99 never enters the book.
  take(1, '101:1 103:1 99:0.001', '105:1 104:1', 1)
  take(2, '102:2 104:4 50:0', '103.5:3 105:0 104:7')
  expect([levels('bids'), levels('asks')]).toEqual(['104:4 103:1 102:2 101:1', '103.5:3 104:7'])
})

describe('what it shows', () => {
  /** Price, amount, running sum and bar of each row. */
  const shown = (side: 'bid' | 'ask') =>
    book.data
      .slice(0, book.dataLens[side])
      .map((row) => Object.values(row[side]!).join('/'))
      .join(' ')

  // In the second case, bids of 102.9 and 102.4 fall to 102 and add up to 3, while asks of 103.1
  // and 103.6 rise to 104. The larger total is 8, so bars are measured against 10 and the last ask
  // gets 80. Summed amounts lose their padding: "3", but "3.00" for a single level.
  it.each([
    {
      what: 'hides levels on the wrong side of the price',
      levels: ['103.2:1 103:1 102.9:1', '102.8:1 103.1:1'],
      rows: ['103.0/1.00/1/10 102.9/1.00/2/20', '103.1/1.00/1/10'],
    },
    {
      what: 'merges levels by the step',
      step: '1',
      levels: ['102.9:2 102.4:1 101.7:3', '103.1:1 103.6:2 104.2:5'],
      rows: ['102/3/3/30 101/3.00/6/60', '104/3/3/30 105/5.00/8/80'],
    },
    {
      what: 'keeps the level at the price under every step',
      step: '1',
      levels: ['103:2', '103:4'],
      rows: ['103/2.00/2/20', '103/4.00/4/40'],
    },
    {
      what: 'keeps the best bids of a price that lies between two steps',
      step: '1',
      last: 103.7,
      levels: ['103.6:2 103:1', '103.5:9 103.8:4'],
      rows: ['103/3/3/30', '104/4.00/4/40'],
    },
    { what: 'is empty without a price', last: 0, levels: ['102:1', '104:1'], rows: ['', ''] },
  ])('$what', ({ step = '0.1', last = 103, levels: [bids = '', asks], rows }) => {
    price = last
    take(1, bids, asks, 1)
    // Needed for the step "0.1", which is already chosen, so that `setGroup` returns without
    // building rows.
    book.updateShowData()
    book.setGroup(step)
    expect([shown('bid'), shown('ask')]).toEqual(rows)
  })

  it('publishes the levels once a second while a view holds it', () => {
    const ends = [book.initUpdateDataTimer(), book.initUpdateDataTimer()]
    take(1, '102:1 101:1')
    jest.advanceTimersByTime(1100)
    const [first] = book.data
    take(2, '102:5')
    ends[0]!()
    jest.advanceTimersByTime(1100)
    expect(shown('bid')).toBe('102.0/5.00/5/50 101.0/1.00/6/60')
    // The row count is unchanged, so the row object is kept and only its fields are written.
    expect(book.data[0]).toBe(first)
    ends[1]!()
    take(3, '102:0')
    jest.advanceTimersByTime(3000)
    expect(book.dataLens.bid).toBe(2)
  })

  it('shows more rows when the last price comes after them, and no fewer when the next price comes first', () => {
    price = 101
    take(1, '102:1 100:1', '104:1')
    const end = book.initUpdateDataTimer()
    // In sight are 2, 2, 3 and 2 levels in turn. Only 3 exceeds the count that the rows were
    // chosen from, so only the price of 103 rebuilds them. At 110 a rebuild would leave no asks.
    const counts = [101, 110, 103, 110].map((next) => {
      price = next
      jest.advanceTimersByTime(1100)
      return Object.values(book.dataLens).join('/')
    })
    expect(counts).toEqual(['1/1', '1/1', '2/1', '2/1'])
    end()
  })

  it('measures its bars against the next round figure', () => {
    // 999.5 is rounded up to 1000 before its digits are counted, which gives a unit of 1000 and
    // not one taken from the decimal text.
    const totals = [0.4, 1, 7.3, 10, 10.5, 123, 999.5, Number.NaN]
    expect(totals.map(barScale)).toEqual([1, 10, 10, 10, 20, 200, 1000, 1])
  })
})

describe('when messages get lost', () => {
  it('holds back what comes after a gap and applies it to the snapshot', async () => {
    take(100, '102:1')
    take(104, '100:3')
    take(101, '101:1') // Late, but in its turn.
    take(103, '102:2')
    expect(levels()).toBe('102:1 101:1')
    await pass(600)
    await answer(102, '102:1 101:1 99:9')
    // Snapshot 102 replaces the book, then the held 103 and 104 follow in order of version,
    // although 104 came first.
    expect(levels()).toBe('102:2 101:1 100:3 99:9')
    take(105, '99:0')
    // Without the check for repeated text, the second 105 would count as a gap and cause another
    // request.
    take(105, '99:0')
    expect(levels()).toBe('102:2 101:1 100:3')
    await pass(5000)
    expect(asked).toHaveLength(1)
  })

  it('gets its snapshot in a busy market, even from a slow host', async () => {
    take(1, '102:1')
    const requests: number[] = []
    for (let v = 3; v < 63; v += 1) {
      take(v, `102:${v}`)
      await pass(100)
      requests.push(asked.length)
    }
    // New gaps postpone the request only during the first 1.5 seconds. The last postponement is at
    // 1.4 seconds, so the request leaves at about 1.9.
    expect(requests.indexOf(1) * 100).toBeLessThanOrEqual(2000)
    expect(asked).toHaveLength(1)
    expect(asked[0]!.signal!.aborted).toBe(false)
    await answer(30, '102:30')
    expect(levels()).toBe('102:62')
  })

  it('is not set back by a snapshot older than what it has applied meanwhile', async () => {
    take(1, '102:1')
    book.fetchFullDepth()
    await pass(600)
    // While a request is running, messages are both applied and held, so they can be replayed on
    // top of the older snapshot.
    take(2, '102:2')
    take(3, '101:3')
    await answer(1, '102:1 90:1')
    expect(levels()).toBe('102:2 101:3 90:1')
  })

  it('goes on with a snapshot that is ahead of the messages', async () => {
    take(1, '102:1')
    book.fetchFullDepth()
    await pass(600)
    await answer(3, '102:3')
    // Versions 2 and 3 are already in the snapshot and are skipped. Treating them as gaps would
    // request another one.
    take(2, '102:2')
    take(3, '102:3')
    take(4, '101:4')
    await pass(5000)
    expect([levels(), asked.length]).toEqual(['102:3 101:4', 1])
  })

  it('treats a null side as empty', async () => {
    book.fetchFullDepth()
    await pass(600)
    asked[0]!.resolve({ data: { v: 1, bids: [{ price: 102, amount: 1 }], asks: null } })
    await pass(0)
    const frame = { v: 2, bids: null, asks: pairs('104:1') } as unknown as DepthFrame
    book.update('2', frame)
    await pass(5000)
    expect([levels(), levels('asks'), asked.length]).toEqual(['102:1', '104:1', 1])
  })

  it('asks again when the snapshot leaves another gap', async () => {
    take(1, '102:1')
    take(5, '102:5')
    await pass(600)
    await answer(3, '102:3')
    expect(levels()).toBe('102:3')
    // Message 5 stays held because 4 is still absent after snapshot 3, and that alone plans the
    // second request.
    await pass(600)
    await answer(4, '102:4')
    expect(levels()).toBe('102:5')
  })

  it('goes from host to host until one answers, after time-outs without a reason too', async () => {
    book.fetchFullDepth()
    // Three failures stay below the four after which retries slow down, so 600 ms is enough for
    // each next request.
    for (const reason of [undefined, { message: 'no' }, '请求超时']) {
      await pass(600)
      asked[asked.length - 1]!.reject(reason)
    }
    await pass(600)
    const [one, two] = ['https://one.test', 'https://two.test']
    expect(asked.map(({ domain }) => domain)).toEqual([one, two, one, two])
    await answer(7, '102:1')
    expect(levels()).toBe('102:1')
  })

  // In the first case, the held 1005 is out of reach of the new count and is dropped after three
  // snapshots in a row fall short of it. In the second, low versions pass as already included for
  // 2 seconds, then count as a gap.
  it.each([
    { what: 'after messages', before: [1001, 1005] },
    { what: 'after nothing but a snapshot', before: [] },
  ])('follows a server that counts from the start again, $what', async ({ before }) => {
    book.fetchFullDepth()
    await pass(600)
    await answer(1000, '90:1')
    for (const v of before) take(v, '91:1')
    for (let v = 1; v <= 100; v += 1) {
      take(v, `102:${v}`)
      await pass(300)
      await answer(v, `102:${v}`)
    }
    expect(levels()).toBe('102:100')
    expect(asked.length).toBeLessThan(6)
  })

  it('asks less often for snapshots that come without a book, and not at all once it is left', async () => {
    take(1, '102:1')
    book.fetchFullDepth()
    for (let step = 0; step < 100; step += 1) {
      take(step + 3, '101:1')
      await pass(600)
      asked.at(-1)?.resolve({})
    }
    const count = asked.length
    // Four quick requests are followed by one about every 5 seconds, which makes roughly 14 in
    // this minute.
    expect([levels(), count > 8 && count < 20]).toEqual(['102:1', true])
    book.stop()
    take(500, '101:1')
    await pass(20000)
    expect(asked).toHaveLength(count)
  })

  it('asks again after the background, until it is left', async () => {
    book.fetchFullDepth()
    await pass(600)
    await answer(1, '102:1')
    const leaveAndReturn = async () => {
      Store.setAppState('background')
      Store.setAppState('active')
      await pass(600)
      return asked.length
    }
    expect(await leaveAndReturn()).toBe(2)
    book.stop()
    expect(await leaveAndReturn()).toBe(2)
  })

  it('ends with the app, also when its last request fails afterwards', async () => {
    book.fetchFullDepth()
    await pass(600)
    background.end()
    // After a stop this request is no longer the current one, so its failure plans no retry.
    asked[0]!.reject({ message: 'no' })
    await pass(20000)
    expect(asked).toHaveLength(1)
  })

  it('lets a new visit replace the request of the last one', async () => {
    book.fetchFullDepth()
    await pass(600)
    book.fetchFullDepth()
    await pass(600)
    expect(asked.map(({ signal }) => signal!.aborted)).toEqual([true, false])
    // The replaced request answers late and is ignored, or its level at 1 would show up in the
    // book.
    asked[0]!.resolve({ data: { v: 1, bids: [{ price: 1, amount: 1 }] } })
    await answer(2, '102:2')
    expect(levels()).toBe('102:2')
  })
})
