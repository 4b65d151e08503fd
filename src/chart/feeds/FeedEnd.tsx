import { useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useWhileShown } from '@/components/useWhileShown'
import { appTheme } from '@/core/theme/appTheme'

const pollPeriod = 250
const loadDelay = 1000

/**
 * The footer of a feed. It loads the next page when it scrolls into view; an empty result means the end. The
 * parent page does the scrolling, so the footer polls its own position.
 */
export function FeedEnd({ loadNext }: { loadNext: () => Promise<unknown> }) {
  const foot = useRef<View>(null)
  const { height } = useWindowDimensions()
  const [isLoading, setIsLoading] = useState(false)
  const [hasMore, setHasMore] = useState(true)

  useWhileShown(
    () => {
      let isWanted = true
      let timer: ReturnType<typeof setTimeout>
      const load = async () => {
        clearTimeout(timer)
        setIsLoading(true)
        const isLast = await loadNext().then(
          (answer) => !answer,
          () => false,
        )
        if (!isWanted) return
        if (isLast) setHasMore(false)
        else timer = setTimeout(poll, loadDelay)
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
    { when: hasMore },
  )

  return (
    <View ref={foot} collapsable={false} style={styles.foot}>
      {isLoading && hasMore && <ActivityIndicator color={appTheme.colors.grey5} />}
    </View>
  )
}

const styles = StyleSheet.create({ foot: { height: 64, justifyContent: 'center' } })
