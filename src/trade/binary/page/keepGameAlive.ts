import { reaction, when } from 'mobx'
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { Store } from '@/core/Store'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { TimeChart } from '../chart/TimeChart'

/**
 * Keeps the product's rounds, ticks and bets up to date, reloading what gets lost. Returns a stop function.
 */
export function keepGameAlive() {
  const { game } = Core.Launcher
  const reloadOnReturn = (isThere: () => boolean) =>
    reaction(isThere, (isBack) => isBack && TimeChart.reload())
  const ends = [
    game.hold(),
    reloadOnReturn(() => Store.appState === 'active'),
    reloadOnReturn(() => !!networkStatus.isConnect),
  ]
  // If the page opens before the product list has loaded, only its product's id is stored.
  const hasProducts = () => game.list.length > 0
  if (!hasProducts()) ends.push(when(hasProducts, () => BinaryPanel.setChart()))
  return () => {
    for (const end of ends) end()
  }
}
