/*
 * Draws a bar with an arrow and a title on the left and an optional component on the right. Arrow
 * and title form one button, so pressing the title goes back too. That button calls `back` if it
 * is given and otherwise `navigator.goBack()`; a custom `back` must therefore leave the page
 * itself if that is wanted.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Icons } from '@/assets/Icons'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { navigator } from '@/navigation/route/navigator'
import { SvgXml } from '../pictures/SvgXml'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { Text } from '../text/Text'

const { colors, guide } = appTheme

type Props = {
  /**
   * Also part of the button's accessibility label, after the word for going back. Without a title
   * the label is that word alone, and the text loses its header role.
   */
  title?: string
  /**
   * Takes the place of the title text. A `title` given along with it is then only used in the
   * accessibility label.
   */
  titleComponent?: ReactNode
  /** Replaces the default back action. */
  back?: () => void
  rightComponent?: ReactNode
  /**
   * Goes over the default background, and `style` in turn goes over both.
   */
  backgroundColor?: string
  style?: StyleProp<ViewStyle>
  /** Ignored, like `divider`: the title is always next to the arrow. */
  setCenterTitle?: unknown
  divider?: unknown
}

/** The title bar of a page, with a back arrow. */
export function MyTitleBar({ title, titleComponent, back, rightComponent, backgroundColor, style }: Props) {
  const { t } = useTranslation()
  return (
    <View style={[styles.bar, backgroundColor ? { backgroundColor } : undefined, style]}>
      <TouchableOpacity
        style={styles.back}
        accessibilityLabel={[t('kit.back'), title].filter(Boolean).join(', ')}
        onPress={() => (back ? back() : navigator.goBack())}
      >
        <SvgXml xml={Icons.back} width={Screen.w(12)} color={colors.black} />
        {titleComponent ?? (
          <Text style={styles.title} numberOfLines={1} accessibilityRole={title ? 'header' : undefined}>
            {title}
          </Text>
        )}
      </TouchableOpacity>
      {rightComponent}
    </View>
  )
}

/**
 * `flexShrink` on the button and on the title lets a long title be cut off instead of pushing
 * `rightComponent` out of the bar. The button's full height makes the whole height of the bar
 * respond to a press.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: Screen.h(63),
    paddingRight: Screen.w(20),
    backgroundColor: colors.background,
  },
  back: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 14,
    height: '100%',
    paddingLeft: Screen.w(20),
  },
  title: {
    flexShrink: 1,
    paddingBottom: Platform.OS === 'android' ? 3 : 0,
    textAlign: 'center',
    fontSize: guide.fontSize.L,
    color: colors.black,
  },
})
