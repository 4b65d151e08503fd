import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { closedLayers } from '@/components/press/closedLayers'
import { doubleTapTime } from '@/components/press/useFirstMoment'
import { PageView } from '../PageView'
import { Store } from '../Store'
import { appTheme } from '../theme/appTheme'
import { tradeStores } from '../trading/tradeStores'

/** These show their lists while they load. */
const openPages = ['homeTab', 'marketTab']

function Cover() {
  const lastTap = useRef(Number.NEGATIVE_INFINITY)
  const handleTap = () => {
    lastTap.current = performance.now()
    return false
  }
  // A finger that taps on meanwhile must not press a button before anybody has read what the response has brought.
  useEffect(
    () => () => {
      if (performance.now() - lastTap.current < doubleTapTime) closedLayers.add()
    },
    [],
  )
  return (
    <View
      style={styles.cover}
      accessible
      accessibilityRole="progressbar"
      onStartShouldSetResponder={handleTap}
    >
      <ActivityIndicator size="large" color={appTheme.colors.black} />
    </View>
  )
}

/** Covers the page and blocks touches while the app waits for a response. */
export const LoadingOverlay = observer(() => {
  const isWaiting = Store.loading || tradeStores.isLoading
  return isWaiting && !openPages.includes(PageView.page) ? <Cover /> : null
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
