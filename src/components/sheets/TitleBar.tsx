/*
 * Lays out a sheet's title beside an optional close button, with a divider below. It holds no
 * state: a press on the cross goes straight to `onPress`, and the sheet decides what closing
 * means.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { DividerPopUp } from '../pictures/DividerPopUp'
import { SvgXml } from '../pictures/SvgXml'
import { PressableOpacity } from '../press/PressableOpacity'
import { Text } from '../text/Text'

const { colors, guide } = appTheme

/**
 * A string becomes one line of text with the header role. A function's result is drawn as it is,
 * so it has to bring its own text style and role.
 */
export type SheetTitle = string | (() => ReactNode)

/** The title row of a sheet and the line under it. */
export function TitleBar(props: { title?: SheetTitle; onPress?: () => void; showClose?: boolean }) {
  // `showClose` has no default here: left out, it draws no cross.
  const { title, onPress, showClose } = props
  const { t } = useTranslation()
  return (
    <View>
      <View style={styles.row}>
        <View style={styles.title}>
          {typeof title === 'function' && title()}
          {typeof title === 'string' && (
            <Text style={styles.text} numberOfLines={1} accessibilityRole="header">
              {title}
            </Text>
          )}
        </View>
        {showClose && (
          <PressableOpacity hitSlop={reach} accessibilityLabel={t('kit.close')} onPress={onPress}>
            <SvgXml xml={Icons.close} width={Screen.w(18)} color={colors.grey5} />
          </PressableOpacity>
        )}
      </View>
      <DividerPopUp />
    </View>
  )
}

/**
 * Widens the reach of the small cross by 15 on each side. It may stand below the component because
 * it is read only on rendering, when the module has been evaluated.
 */
const reach = { top: 15, bottom: 15, left: 15, right: 15 }
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  title: { flex: 1, justifyContent: 'center', height: guide.space.mainTitle, paddingRight: 15 },
  text: { fontSize: guide.fontSize.L, color: '#ffffff' },
})
