/*
 * Draws the page's title bar with the name of the current product and its live price. The name is
 * read while the bar renders, but the price is read by a function that is handed to LiveFigure, so
 * the bar does not have to render for each new price.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { LiveFigure } from '@/product/LiveFigure'
import { trendColor } from '@/product/Reading'
import { PageTitleBar } from '@/product/title/PageTitleBar'
import { titleText } from '@/product/title/titlePrice'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { pairText } from '../pairText'
import { trackerOf } from '../trackerOf'

/**
 * Looks up the tracker on each call, so after a change of product the same function reads the new
 * one. Without a tracker the text is empty and no color is set.
 */
function readPrice() {
  const tracker = trackerOf(BinaryPanel.chart)
  if (!tracker) return { text: '' }
  return { text: titleText(tracker.price, tracker.detail.priceDigit), color: trendColor(tracker.flux) }
}

/** Without a product it still has its back button and opens the market drawer. */
export const OptionsTitleBar = observer(({ goBack }: { goBack: () => void }) => (
  <PageTitleBar kind="binary" name={pairText(trackerOf(BinaryPanel.chart))} onBack={goBack}>
    <LiveFigure testID="title-price" read={readPrice} style={styles.price} />
  </PageTitleBar>
))

const styles = StyleSheet.create({ price: { fontSize: appTheme.guide.fontSize.L, fontWeight: '500' } })
