import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { Input } from '@/components/inputs/Input'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = ComponentProps<typeof Input> & {
  title: string
  /** Shown to the right of the title. */
  link?: { text: string; onPress: () => void }
  /** Shown under the field, like `errorMessage`. */
  hint?: string
}

/** A titled field of the sheets that ask for codes and passwords. */
export const SheetField = ({ title, link, hint, errorMessage, ...input }: Props) => (
  <View style={styles.box}>
    <View style={styles.head}>
      <Text style={styles.title}>{title}</Text>
      {link && (
        <PressableOpacity hitSlop={{ top: 18, bottom: 8 }} onPress={link.onPress}>
          <Text style={styles.link}>{link.text}</Text>
        </PressableOpacity>
      )}
    </View>
    <Input
      backdrop
      inputHeight={guide.space.verificationSheetInput}
      inputFontSize={13}
      placeholderTextColor={colors.grey5}
      renderErrorMessage={false}
      rightIconContainerStyle={styles.control}
      {...input}
    />
    {!!hint && <Text style={styles.hint}>{hint}</Text>}
    {!!errorMessage && <Text style={[styles.hint, styles.error]}>{errorMessage}</Text>}
  </View>
)

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  box: { gap: 8 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1, fontSize: guide.fontSize.M },
  link: { fontSize: guide.fontSize.S, color: colors.primary },
  // Both the control and the filled box have a margin; this cancels one of them.
  control: { marginRight: -16 },
  hint: { fontSize: guide.fontSize.S, lineHeight: 17, color: colors.grey8 },
  error: { color: colors.fall0 },
})
