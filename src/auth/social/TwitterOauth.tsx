/*
 * Shows Twitter's consent page and watches the addresses it loads until one holds an answer.
 * `handleLoadEnd` has each address read by `twitterAnswer`, and `leave` then returns to the
 * requesting screen with the grant, or without one after a refusal.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { renderPageFailure } from '@/components/lists/renderPageFailure'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import { isInRoute, type ScreenProps } from '@/navigation/route/routeNames'
import { WebPage } from '@/platform/WebPage'
import { showCancelled } from './providers'
import { type TwitterGrant, twitterAnswer } from './twitterAnswer'

/** Twitter's page that asks the user for access. The answer goes back to the screen that opened it. */
export function TwitterOauth({ route }: ScreenProps<'twitterOauth'>) {
  // A link can open this screen without parameters; then no web page is shown and leaving goes
  // back one screen.
  const { url, page } = route.params ?? {}
  // A page may finish loading twice.
  const hasLeft = useRef(false)

  // Called without a grant, by the back button or after a refusal, it counts as a cancellation and
  // says so.
  const leave = (grant?: TwitterGrant) => {
    if (hasLeft.current) return
    // Set before navigating, so a second load can't navigate or show a toast again.
    hasLeft.current = true
    if (isInRoute(page)) navigator.navigate(page, grant)
    else navigator.goBack()
    if (!grant) showCancelled('TWITTER')
  }
  const handleLoadEnd = (address: string) => {
    const answer = twitterAnswer(address)
    if (answer) leave(answer === 'denied' ? undefined : answer)
  }

  return (
    <View style={styles.page}>
      <MyTitleBar back={() => leave()} />
      {!!url && (
        <WebPage
          address={url}
          beforeLoad=""
          acceptsAnyOrigin
          onMessage={() => {}}
          onLoadEnd={handleLoadEnd}
          renderFailure={renderPageFailure}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: appTheme.colors.background } })
