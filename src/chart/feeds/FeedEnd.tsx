import { useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useWhileShown } from '@/components/useWhileShown'
import { appTheme } from '@/core/theme/appTheme'

const lookTime = 250
const restTime = 1000

/**
 * The foot of a feed, which loads the next page as it comes into view; a load that gives nothing was the last. The
 * page around the feed does the scrolling, so the foot looks for itself where it stands.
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
        else timer = setTimeout(look, restTime)
      }
      const look = () => {
        setIsLoading(false)
        timer = setTimeout(look, lookTime)
        foot.current?.measureInWindow((_x, y) => isWanted && y < height * 1.1 && load())
      }
      timer = setTimeout(look, restTime)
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
