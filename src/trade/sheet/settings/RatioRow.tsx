/*
 * Draws a caption and a button for each ratio, and marks the one strictly equal to `value`. It
 * keeps no state: a press hands the ratio to `onChoose`, and the mark moves once the parent passes
 * the new value. Titles are multiplied as decimals, so 0.65 reads "65%" and 3 reads "300%".
 */
import { StyleSheet, View } from 'react-native'
import { FlatButton } from '@/components/press/FlatButton'
import { Text } from '@/components/text/Text'
import { decimalOf } from '@/core/numbers/math'
import { appTheme } from '@/core/theme/appTheme'

const { colors, guide } = appTheme

/**
 * The ratios serve as React keys, so they must be distinct. `value` needs their sign too: -0.65
 * would not match 0.65.
 */
type Props = { text: string; ratios: number[]; value: number; onChoose: (ratio: number) => void }

/** A choice among ratios of the margin. None is selected when the account's ratio is not among them. */
export const RatioRow = ({ text, ratios, value, onChoose }: Props) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={text} style={styles.row}>
    <Text>{text}</Text>
    <View style={styles.choices}>
      {ratios.map((ratio) => (
        <FlatButton
          key={ratio}
          xsmall
          type="outline"
          width={58}
          fontSize={guide.fontSize.S}
          accessibilityRole="radio"
          aria-checked={ratio === value}
          color={ratio === value ? colors.rise0 : colors.grey6}
          titleColor={ratio === value ? colors.rise0 : colors.grey5}
          title={`${decimalOf(ratio).times(100)}%`}
          onPress={() => onChoose(ratio)}
        />
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { gap: 12, paddingVertical: 13 },
  choices: { flexDirection: 'row', justifyContent: 'space-between' },
})
