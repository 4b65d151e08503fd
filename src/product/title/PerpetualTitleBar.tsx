import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { PerpetualPanel } from '@/trade/sheet/panels/PerpetualPanel'
import { LiveFigure } from '../LiveFigure'
import { trendColor } from '../Reading'
import { shownContract } from '../shownContract'
import { PageTitleBar } from './PageTitleBar'
import { knownPrice, titleRow, titleText } from './titlePrice'

// The page itself holds only the quote card's stream, so the row serves until a card has come.
function readPrice() {
  const { card } = shownContract
  const price = knownPrice(card?.price, titleRow(PerpetualPanel.chart).price)
  return { text: titleText(price, card?.priceDigit), color: trendColor(card ? card.flux : false) }
}

function readMarkPrice() {
  const { card } = shownContract
  return { text: titleText(card?.flagPrice, card?.priceDigit) }
}

export const PerpetualTitleBar = observer(({ onBack }: { onBack: () => void }) => (
  <PageTitleBar kind="perpetual" name={shownContract.deal?.aliasPair ?? ''} onBack={onBack}>
    <LiveFigure testID="title-price" read={readPrice} style={styles.price} />
    <LiveFigure read={readMarkPrice} style={styles.markPrice} />
  </PageTitleBar>
))

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  price: { fontSize: guide.fontSize.L, lineHeight: 20, fontWeight: '500' },
  markPrice: { fontSize: guide.fontSize.S, lineHeight: 15, color: colors.grey5 },
})
