import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Divider } from '@/components/pictures/Divider'
import { Inert } from '@/components/sight/Inert'
import { appTheme } from '@/core/theme/appTheme'
import { tradeStores } from '@/core/trading/tradeStores'

/**
 * The buttons under a product page. While the trade panel is open, it covers the bar, which is pinned to the screen's edge.
 */
export const ActionBar = observer(({ children }: { children: ReactNode }) => (
  <Inert
    keepsFocus
    isInert={tradeStores.isPanelShown}
    style={[styles.bar, tradeStores.isPanelShown && styles.pinned]}
  >
    <Divider />
    <View style={styles.row}>{children}</View>
  </Inert>
))

const styles = StyleSheet.create({
  bar: { backgroundColor: appTheme.colors.bottomBackground },
  pinned: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, height: 56, paddingHorizontal: 12 },
})
