import { observer } from 'mobx-react-lite'
import { useLayoutEffect, useRef } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { closedLayers } from '@/components/press/closedLayers'
import { PageView } from '../PageView'
import { Store } from '../Store'
import { appTheme } from '../theme/appTheme'
import { background } from '../timing/background'
import { tradeStores } from '../trading/tradeStores'

/** These show their lists while they load, unless the trade panel lies over them. */
const openPages = ['homeTab', 'marketTab']

/** Who has tapped so shortly before the answer goes on tapping. In milliseconds. */
const haste = 1000
/** When what it uncovers rests once more. */
const secondRest = 300

function Cover() {
  const tappedAt = useRef(Number.NEGATIVE_INFINITY)
  useLayoutEffect(
    () => () => {
      // Nobody can stop at once, and by now the next row may lie under the finger.
      if (performance.now() - tappedAt.current > haste) return
      closedLayers.add()
      background.later(closedLayers.add, secondRest)
    },
    [],
  )
  const noteTap = () => {
    tappedAt.current = performance.now()
    return false
  }
  return (
    <View style={styles.cover} accessible accessibilityRole="progressbar" onStartShouldSetResponder={noteTap}>
      <ActivityIndicator size="large" color={appTheme.colors.black} />
    </View>
  )
}

/** Covers the page and blocks touches while the app waits for a response. */
export const LoadingOverlay = observer(() => {
  const isWaiting = Store.loading || tradeStores.isLoading
  const isOpen = openPages.includes(PageView.page) && !tradeStores.isPanelShown
  if (!isWaiting || isOpen) return null
  return <Cover />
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
