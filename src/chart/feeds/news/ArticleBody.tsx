import { useMemo, useState } from 'react'
import { Platform, View } from 'react-native'
import type { Article } from '@/account/content/answers'
import { appTheme } from '@/core/theme/appTheme'
import { LocalPage } from '@/platform/LocalPage'
import { articleDocument } from './articleDocument'

const spareHeight = Platform.OS === 'ios' ? 100 : 0

/** An article's text, sized to its content so that the screen scrolls as one. */
export function ArticleBody({ article: { title, content } }: { article: Article }) {
  const html = useMemo(() => articleDocument(content), [content])
  // A web view with zero height isn't laid out, and could never report its content height.
  const [height, setHeight] = useState(1)
  return (
    <View style={{ height: height + spareHeight }}>
      <LocalPage
        title={title}
        html={html}
        background={appTheme.colors.background}
        onMessage={(text) => /^\d+$/.test(text) && setHeight(Number(text))}
      />
    </View>
  )
}
