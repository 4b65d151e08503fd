import { currentLogin } from '@/core/net/currentLogin'
import { background } from '@/core/timing/background'
import { codeOf, type ListRecord } from '../lists/LiveList'
import type { PERPETUAL } from '../PERPETUAL'
import { parseNum } from '../raw'
import { orderPlaced } from './positionEvents'

const eventWait = 3000

type Engine = Pick<PERPETUAL, 'position' | 'order' | 'lastEvent' | 'reloadAccount' | 'tell'>

/** What the lists hold of a contract: the size of each position, and 1 for each order. */
function heldIn({ position, order }: Engine, code: string) {
  const isOf = (record: ListRecord) => codeOf(record) === code
  return new Map([
    ...position.rawData.filter(isOf).map((row) => [row.positionId, parseNum(row.currentPosition)] as const),
    ...order.rawData.filter(isOf).map((row) => [row.orderId, 1] as const),
  ])
}

/**
 * Call it before an order is sent, and the returned function when the order is accepted. Normally an event then tells
 * what has become of it: it may still be refused. Without an event, the user hears of the order once the lists show it.
 */
export function expectOrder(engine: Engine, code: string) {
  const isSameUser = currentLogin()
  const { lastEvent } = engine
  const areKnown = engine.position.isKnown && engine.order.isKnown
  const before = heldIn(engine, code)
  const isUntold = () => isSameUser() && engine.lastEvent === lastEvent

  const tellIfListed = async () => {
    if (!isUntold()) return
    await engine.reloadAccount()
    const isListed = [...heldIn(engine, code)].some(([id, size]) => size > (before.get(id) ?? 0))
    if (areKnown && isListed && isUntold()) {
      engine.tell({ key: orderPlaced, hasIcon: false }, 0)
    }
  }
  return () => {
    engine.reloadAccount()
    background.later(tellIfListed, eventWait)
  }
}
