/*
 * Draws one entry of the bonus rules according to its type: a title with bulleted lines, a note,
 * or a bulleted formula with text around it. The sheet passes dictionary entries in as they are,
 * so the type decides which fields are read.
 */
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { EARN_DETAIL_RULE_FLAT_LIST_ITEM_TYPE as kinds } from '../earnConstants'
import { WithDotItem } from './WithDotItem'

/** A row of the rules, as the dictionaries hold it. Without a type it is a title with its list. */
export type Rule = {
  /**
   * Titles use `title` and `list`, notes only `text`, and the two balance types `text`,
   * `formatText` and `supportText`.
   */
  type?: string
  title?: string
  list?: string[]
  text?: string
  formatText?: string
  supportText?: string
}

export function RuleRow({ type = kinds.TITLE_LIST, title, list, text, formatText, supportText }: Rule) {
  switch (type) {
    case kinds.TITLE_LIST:
      return (
        <View>
          <Text style={styles.title}>{title}</Text>
          {list?.map((line) => (
            <WithDotItem key={line}>
              <Text style={styles.line}>{line}</Text>
            </WithDotItem>
          ))}
        </View>
      )
    case kinds.NOTE:
      return <Text style={styles.note}>{text}</Text>
    // Both balance types share this layout. They differ only in the last line, which is light for
    // BALANCE_EXCEEDING.
    case kinds.BALANCE_UP_TO:
    case kinds.BALANCE_EXCEEDING:
      return (
        <WithDotItem>
          <Text style={[styles.line, styles.light]}>{text}</Text>
          <Text style={[styles.line, styles.formula]}>{formatText}</Text>
          <Text style={[styles.line, type === kinds.BALANCE_EXCEEDING && styles.light]}>{supportText}</Text>
        </WithDotItem>
      )
    // An entry with an unknown type is left out without breaking the sheet.
    default:
      return null
  }
}

const { colors, guide } = appTheme
/**
 * A line is 20 high with a padding of 4 on both sides. That makes 28, the default height in
 * WithDotItem, so the dots sit level with the first line.
 */
const styles = StyleSheet.create({
  title: { paddingVertical: 4, lineHeight: 20, fontWeight: '500' },
  line: { paddingVertical: 4, lineHeight: 20, color: colors.grey8 },
  light: { fontWeight: '300' },
  formula: { fontWeight: 'bold', color: colors.rise0 },
  note: { fontSize: guide.fontSize.S, lineHeight: 17, fontStyle: 'italic', color: colors.grey5 },
})
