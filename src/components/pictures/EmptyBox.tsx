/*
 * Centres a picture above a short grey text. The text is either `customText` or the translation of
 * a key, so `context` "noRecord" shows "common.noRecord". Other view props go to the outer box.
 */
import { useTranslation } from 'react-i18next'
import { type StyleProp, StyleSheet, Text, View, type ViewProps, type ViewStyle } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { appTheme } from '@/core/theme/appTheme'
import { parseFont } from '@/core/theme/parseFont'
import { Svg } from './Svg'

const { colors, guide } = appTheme

type Props = ViewProps & {
  /** A key under "common." */
  context?: string
  /**
   * Shown untranslated in place of the `context` text; an empty string counts as none. Its size is
   * fixed at 12, so `fontSizeType` doesn't affect it.
   */
  customText?: string
  /**
   * The side of the square picture, not the height of the box, which grows to fill its parent.
   */
  height?: number
  fontSizeType?: keyof typeof guide.fontSize
  style?: StyleProp<ViewStyle>
}

/** What a list shows when it has nothing to show. */
export function EmptyBox(props: Props) {
  const { context = 'noData', customText = '', height = 71, fontSizeType = 'S', style, ...rest } = props
  const { t } = useTranslation()
  return (
    <View {...rest} style={[styles.box, style]}>
      <Svg
        source={Svgs.other.emptyBox}
        width={height}
        height={height}
        adaptive={false}
        stroke={colors.grey5}
      />
      {customText ? (
        <Text allowFontScaling={false} style={[styles.text, styles.custom]}>
          {customText}
        </Text>
      ) : (
        <Text allowFontScaling={false} style={[styles.text, { fontSize: guide.fontSize[fontSizeType] }]}>
          {t(`common.${context}`)}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 14 },
  text: { ...parseFont(), textAlign: 'center', color: colors.grey5 },
  custom: { width: '50%', fontSize: 12 },
})
