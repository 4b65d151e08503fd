import { reaction, when } from 'mobx'
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { Store } from '@/core/Store'
import { whileInFront } from '@/core/timing/whileInFront'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { TimeChart } from '../chart/TimeChart'
import { trackerOf } from '../trackerOf'

const tickRetry = 3000

function retryTicks() {
  const timer = setInterval(() => {
    const tracker = trackerOf(BinaryPanel.chart)
    if (!tracker?.history.length) tracker?.updateHistory()
  }, tickRetry)
  return () => clearInterval(timer)
}

/** Keeps rounds, ticks and bets of the page's product coming, whatever is lost, until the returned function is called. */
export function keepGameAlive() {
  const { game } = Core.Launcher
  const reloadOnReturn = (isThere: () => boolean) =>
    reaction(isThere, (isBack) => isBack && TimeChart.reload())
  const ends = [
    game.hold(),
    whileInFront(retryTicks),
    reloadOnReturn(() => Store.appState === 'active'),
    reloadOnReturn(() => !!networkStatus.isConnect),
  ]
  // A page that came before the product list has only noted its product.
  const hasProducts = () => game.list.length > 0
  if (!hasProducts()) ends.push(when(hasProducts, () => BinaryPanel.setChart()))
  return () => {
    for (const end of ends) end()
  }
}
