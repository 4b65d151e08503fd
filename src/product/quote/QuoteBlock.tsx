/*
 * Draws rows of figures, each under or next to its translated title. The read functions are handed
 * on uncalled to LiveFigure, so this component reads no price itself and needn't render again for
 * a new one.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { LiveFigure } from '../LiveFigure'
import type { QuoteItem } from './quoteFigures'

/** Rows of figures under their titles. A figure that is alone in its row is shown next to its title. */
export function QuoteBlock({ rows }: { rows: QuoteItem[][] }) {
  const { t } = useTranslation()
  return (
    <View style={styles.block}>
      {rows.map((items) => (
        <View key={items[0]?.titleKey} style={styles.row}>
          {items.map(({ titleKey, unit = '', read }) => {
            // The same text is shown and read out as the label of the group. The unit defaults to
            // an empty string, as a missing one would otherwise be written as "undefined".
            const title = t(titleKey) + unit
            return (
              <View
                key={titleKey}
                role="group"
                aria-label={title}
                style={items[1] ? styles.item : styles.line}
              >
                <Text style={styles.title}>{title}</Text>
                <LiveFigure read={read} style={styles.value} />
              </View>
            )
          })}
        </View>
      ))}
    </View>
  )
}

const { colors, guide } = appTheme
/**
 * Declared below the component that uses it, which works because the styles are read only on
 * render, after the module has loaded.
 */
const styles = StyleSheet.create({
  block: { gap: 20, paddingVertical: 20, paddingHorizontal: 8 },
  row: { flexDirection: 'row' },
  item: { flex: 1, alignItems: 'center', justifyContent: 'space-between', gap: 4 },
  line: { flex: 1, flexDirection: 'row', justifyContent: 'center', gap: 8 },
  title: { textAlign: 'center', fontSize: guide.fontSize.S, lineHeight: 16, color: colors.grey5 },
  value: { fontSize: guide.fontSize.S, lineHeight: 16 },
})
