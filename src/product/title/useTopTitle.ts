import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { trendColor } from '../Reading'
import { shownContract } from '../shownContract'
import { knownPrice, titleRow, titleText } from './titlePrice'

// The page subscribes only to the quote card, so the quote row is used until a card has arrived.
function readPrice() {
  const { card } = shownContract
  const price = knownPrice(card?.price, titleRow(PerpetualPanel.chart).price)
  return { text: titleText(price, card?.priceDigit), color: trendColor(card ? card.flux : false) }
}

function readMarkPrice() {
  const { card } = shownContract
  return { text: titleText(card?.flagPrice, card?.priceDigit) }
}

/** The perpetual page's title. Its prices are handed out as functions, so that a tick draws only the price. */
export const useTopTitle = () => ({ alias: shownContract.deal?.aliasPair ?? '', readPrice, readMarkPrice })
