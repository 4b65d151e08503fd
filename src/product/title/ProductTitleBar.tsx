/*
 * Shows the name and price of a margin or spot product in the shared title bar. usePair finds the
 * product, and readPrice takes the price of its quote row, or that of the card while the row has
 * none.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { ColorTheme } from '@/components/ColorTheme'
import { displayName } from '@/core/language/displayName'
import { appTheme } from '@/core/theme/appTheme'
import { isOpenNow } from '@/market/rows/isOpenNow'
import { LiveFigure } from '../LiveFigure'
import { type PairKind, usePair } from '../usePair'
import { PageTitleBar } from './PageTitleBar'
import { knownPrice, titleRow, titleText } from './titlePrice'

/** The title of the margin and the spot page. */
export const ProductTitleBar = observer(({ kind, goBack }: { kind: PairKind; goBack: () => void }) => {
  const { code, card, followRows } = usePair(kind)
  // Empty parts are dropped before joining, so a missing name or currency leaves no stray slash.
  const name = [displayName(card?.config.name), card?.currency].filter(Boolean).join('/')
  const readPrice = () => {
    // Reading the change counter inside the read function makes the price follow rows that are
    // changed in place.
    followRows()
    // Without a card the opening hours are unknown, and the price isn't greyed.
    const isClosed = !!card && !isOpenNow(card.config)
    return {
      text: titleText(knownPrice(titleRow(code).price, card?.price), card?.priceDigit),
      color: isClosed ? appTheme.colors.grey5 : ColorTheme.getDownColor(),
    }
  }
  return (
    <PageTitleBar kind={kind} name={name} onBack={goBack}>
      <LiveFigure testID="title-price" read={readPrice} style={styles.price} />
    </PageTitleBar>
  )
})

const styles = StyleSheet.create({ price: { fontSize: appTheme.guide.fontSize.L, fontWeight: '500' } })
