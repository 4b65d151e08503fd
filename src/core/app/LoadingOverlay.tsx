import { observer } from 'mobx-react-lite'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { PageView } from '../PageView'
import { Store } from '../Store'
import { appTheme } from '../theme/appTheme'
import { tradeStores } from '../trading/tradeStores'

/** These show their lists while they load. */
const openPages = ['homeTab', 'marketTab']

/** Covers the page and blocks touches while the app waits for a response. */
export const LoadingOverlay = observer(() => {
  const isWaiting = Store.loading || tradeStores.isLoading
  if (!isWaiting || openPages.includes(PageView.page)) return null
  return (
    <View style={styles.cover} accessible accessibilityRole="progressbar">
      <ActivityIndicator size="large" color={appTheme.colors.black} />
    </View>
  )
})

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.3)',
  },
})
