/*
 * Hands quote frames to a channel and measures two things: the time of a frame while the login
 * page is current, relative to its bare JSON parse, and the growth of the heap over 100,000 frames
 * on the market tab. The current page is shared state, so it has to be set before each part.
 */
import { autorun } from 'mobx'
import { Storage } from '@/core/Storage'
import { Quote } from '@/core/sockets/Quote'
import { figure, heapSize, timeRatio } from './figure'

/** A connection that never opens: frames are handed in by hand. */
globalThis.WebSocket = class {
  readyState = 0
  close() {}
} as never

class Channel extends Quote {
  receive(text: string) {
    this.onmessage({ data: text } as MessageEvent)
  }
}

const rowsOf = (turn: number) =>
  Array.from(
    { length: 40 },
    (_, row) => `CODE${row}USDT_CC,1,${turn}.${row},99.5,99.4,1,99.6,2,101,98,12345.67`,
  )
const frame = (turn: number) => JSON.stringify({ cmid: 3001, data: rowsOf(turn).join(';') })

const channel = new Channel({ key: 'qts', url: ['nowhere.invalid'] })
const one = frame(1)
Storage.setCurrentPage('marketTab')
// Lets the channel handle frames on a page with quotes first, before the page changes.
for (let turn = 0; turn < 20; turn += 1) channel.receive(one)

Storage.setCurrentPage('loginPage')
const unseen = timeRatio(
  () => channel.receive(one),
  () => JSON.parse(one),
)
figure('a quote frame that no screen needs, to its bare parse', unseen, 1.2)

Storage.setCurrentPage('marketTab')
let length = 0
/**
 * Observes the data as a screen would, and its sum proves at the end that frames came through.
 */
const end = autorun(() => {
  length += channel.data?.length ?? 0
})
const receive = (count: number) => {
  for (let turn = 0; turn < count; turn += 1) channel.receive(frame(turn))
}
// Brings the heap to its working size before the first reading.
receive(10000)
const before = heapSize()
receive(100000)
figure('the heap after 100,000 frames, to the heap before', heapSize() / before, 1.02)
end()
channel.end()
if (!length) throw new Error('No frame came through')
