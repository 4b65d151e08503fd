/*
 * Shows an article under a title bar, with an optional picture on top. The route brings the
 * picture's address and the article's id; the text is then loaded by that id. The two are
 * independent, so the picture can appear while the text is still loading or after it has failed.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { Image } from '@/components/pictures/Image'
import { Text } from '@/components/text/Text'
import { useLoader } from '@/components/useLoader'
import { Core } from '@/core/Core'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { ArticleBody } from './news/ArticleBody'

const ArticleText = observer(({ id }: { id: number | string }) => {
  const loader = useLoader(() => Core.Launcher.app.getNewsDetail(id), id)
  // Undefined until the answer has come, and also when the answer holds no article; the body then
  // stays empty.
  const article = loader.value?.news
  return (
    <WhenKnown loader={loader}>
      {article && (
        <>
          <Text accessibilityRole="header" style={styles.title}>
            {article.title}
          </Text>
          <Text style={styles.date}>{article.date}</Text>
          <ArticleBody article={article} />
        </>
      )}
    </WhenKnown>
  )
})

/** One news article. A link may open it without saying which. */
export function NewDetail({ route }: ScreenProps<'newsDetailPage'>) {
  // Both values are optional. Without an id no request is made, and without a picture address no
  // grey box is left in its place.
  const { id, uri } = route.params ?? {}
  return (
    <View style={styles.screen}>
      <MyTitleBar />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {!!uri && <Image source={{ uri }} style={styles.picture} />}
        {!!id && <ArticleText id={id} />}
      </ScrollView>
    </View>
  )
}

const { colors, guide } = appTheme
/**
 * The picture's height starts from the screen width less the 20 of padding on either side, times
 * two thirds: a width of 375 gives 335 and then about 223, which is passed through `Screen.w`.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { padding: Screen.w(20) },
  picture: {
    height: Screen.w(((Screen.screenWidth - 40) * 2) / 3),
    borderRadius: 8,
    backgroundColor: colors.grey2,
  },
  title: { marginTop: 18, fontSize: Screen.w(18), lineHeight: Screen.w(26), fontWeight: '600' },
  date: { marginTop: 8, marginBottom: 18, fontSize: guide.fontSize.S, color: colors.grey5 },
})
