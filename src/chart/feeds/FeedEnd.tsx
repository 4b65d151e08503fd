import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { useLoader } from '@/components/useLoader'
import { useWhileShown } from '@/components/useWhileShown'
import { appTheme } from '@/core/theme/appTheme'

const pollPeriod = 250
const loadDelay = 1000

/**
 * The footer of a feed. It loads the next page when it scrolls into view; an empty result means the end. The
 * parent page does the scrolling, so the footer polls its own position.
 */
export const FeedEnd = observer(({ loadNext }: { loadNext: () => Promise<unknown> }) => {
  const foot = useRef<View>(null)
  const { height } = useWindowDimensions()
  const [isLoading, setIsLoading] = useState(false)
  const next = useLoader(loadNext)
  const isAtEnd = next.isKnown && !next.value

  useWhileShown(
    () => {
      let isWanted = true
      let timer: ReturnType<typeof setTimeout>
      const load = async () => {
        clearTimeout(timer)
        setIsLoading(true)
        await next.reload()
        if (isWanted) timer = setTimeout(poll, loadDelay)
      }
      const poll = () => {
        setIsLoading(false)
        timer = setTimeout(poll, pollPeriod)
        foot.current?.measureInWindow((_x, y) => isWanted && y < height * 1.1 && load())
      }
      timer = setTimeout(poll, loadDelay)
      return () => {
        isWanted = false
        clearTimeout(timer)
      }
    },
    // A failed page is repeated by its loader.
    { when: !isAtEnd && !next.hasFailed },
  )

  if (next.hasFailed) return <LoadFailed onRetry={next.load} />
  return (
    <View ref={foot} collapsable={false} style={styles.foot}>
      {isLoading && !isAtEnd && <ActivityIndicator color={appTheme.colors.grey5} />}
    </View>
  )
})

const styles = StyleSheet.create({ foot: { height: 64, justifyContent: 'center' } })
