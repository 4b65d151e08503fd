import { ActivityIndicator, StyleSheet } from 'react-native'
import { lazyView } from '@/components/lazyView'
import { appTheme } from '@/core/theme/appTheme'
import { Modal, type ProductType } from './panels/Panel'

type Sheets<Key extends number = number> = Record<Key, ReturnType<typeof lazyView<object>>>

const Waiting = () => <ActivityIndicator color={appTheme.colors.grey5} style={styles.waiting} />

// The trade panel's sheets by kind of product. They load lazily, outside the first screen's bundle.

export const orderSheets: Sheets = {
  [Modal.TYPE_MARGIN]: lazyView(() =>
    import('../margin/order/MarginTradeSheet').then((file) => file.MarginTradeSheet),
  ),
  [Modal.TYPE_BINARY]: lazyView(() =>
    import('../binary/sheet/BinaryTradeSheet').then((file) => file.BinaryTradeSheet),
  ),
  [Modal.TYPE_SPOT]: lazyView(() =>
    import('../spot/order/SpotTradeSheet').then((file) => file.SpotTradeSheet),
  ),
  [Modal.TYPE_PERPETUAL]: lazyView(() =>
    import('../perpetual/PerpetualTradeSheet').then((file) => file.PerpetualTradeSheet),
  ),
} satisfies Sheets<ProductType>

export const positionBodies: Sheets = {
  [Modal.TYPE_MARGIN]: lazyView(
    () => import('../margin/MarginPositionPanel').then((file) => file.MarginPositionPanel),
    Waiting,
  ),
  [Modal.TYPE_BINARY]: lazyView(
    () => import('../binary/positions/BinaryPositionList').then((file) => file.BinaryPositionList),
    Waiting,
  ),
  [Modal.TYPE_SPOT]: lazyView(
    () => import('../spot/SpotPositionPanel').then((file) => file.SpotPositionPanel),
    Waiting,
  ),
  [Modal.TYPE_PERPETUAL]: lazyView(
    () => import('../perpetual/PerpetualPositionPanel').then((file) => file.PerpetualPositionPanel),
    Waiting,
  ),
} satisfies Sheets<ProductType>

/**
 * Preloads the sheets, so that the first press on Buy renders at once. One at a time: each takes a moment.
 */
export async function prepareSheets() {
  for (const sheet of [...Object.values(orderSheets), ...Object.values(positionBodies)]) {
    // A failed load is retried when the sheet is opened.
    await sheet.prepare().catch(() => {})
  }
}

const styles = StyleSheet.create({ waiting: { flex: 1 } })
