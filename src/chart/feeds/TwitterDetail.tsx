/*
 * Shows a post that the route carries whole, so this page loads nothing itself.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { appTheme } from '@/core/theme/appTheme'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { Post } from './posts/Post'

/** One post in full. A link may open it without one. */
export function TwitterDetail({ route }: ScreenProps<'twitterDetailPage'>) {
  // Without a post the page keeps its title bar, and with it the way back, over an empty area.
  const post = route.params?.data
  return (
    <View style={styles.screen}>
      <MyTitleBar />
      <ScrollView showsVerticalScrollIndicator={false}>{post && <Post post={post} isWhole />}</ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: appTheme.colors.background } })
