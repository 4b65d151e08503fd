/*
 * Draws the entries of an info tab one below the other, as rows, headings or paragraphs. InfoList
 * hands each entry to Line, which picks the form by the fields it has, and Row adds a copy button
 * where one is asked for. The entries come ready translated from the tabs.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { touchTarget } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { copyText } from '@/core/toasts/copyText'
import type { InfoLine, InfoRow } from './InfoLine'

const { colors, guide } = appTheme

/**
 * A value to copy stays on one line, while others wrap. An empty value gets no button, as there
 * would be nothing to copy. The button's label includes the title, so that a screen reader can
 * tell several copy buttons apart.
 */
function Row({ title, value, copy }: InfoRow) {
  const { t } = useTranslation()
  return (
    <View role="group" aria-label={title} style={styles.row}>
      <Text style={[styles.grey, styles.title]}>{title}</Text>
      <Text numberOfLines={copy ? 1 : undefined} style={styles.value}>
        {value}
      </Text>
      {copy && !!value && (
        <TouchableOpacity
          accessibilityLabel={`${t('kit.copy')}: ${title}`}
          hitSlop={touchTarget(12)}
          style={styles.copy}
          onPress={() => copyText(value, t)}
        >
          <Svg source={Svgs.address.copy} width={12} adaptive={false} fill={colors.grey8} />
        </TouchableOpacity>
      )}
    </View>
  )
}

function Line({ line }: { line: InfoLine }) {
  // The test is for the field, not its content, so a row with an empty title is still a row. The
  // second line of a fee relies on this.
  if ('title' in line) return <Row {...line} />
  // An empty paragraph gives null instead of an empty text, which would still take up a line and a
  // gap in the list.
  if ('paragraph' in line) return line.paragraph ? <Text style={styles.grey}>{line.paragraph}</Text> : null
  return (
    <Text accessibilityRole="header" style={styles.heading}>
      {line.heading}
    </Text>
  )
}

export const InfoList = ({ lines }: { lines: InfoLine[] }) => (
  <View style={styles.list}>
    {lines.map((line, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: lines have no state, and their titles repeat.
      <Line key={index} line={line} />
    ))}
  </View>
)

/**
 * Title and value share this size so that they line up in a row. The title doesn't shrink but
 * stops at 65% of the width, and the value shrinks and wraps in what remains.
 */
const small = { fontSize: guide.fontSize.S, lineHeight: 18 }
const styles = StyleSheet.create({
  list: { gap: guide.space.infoItemMarginTop, paddingTop: 16, paddingHorizontal: 20 },
  heading: { marginTop: 18, fontSize: guide.fontSize.M, fontWeight: '500' },
  row: { flexDirection: 'row', justifyContent: 'flex-end' },
  grey: { ...small, color: colors.grey5 },
  title: { flexGrow: 1, flexShrink: 0, maxWidth: '65%', paddingRight: 16 },
  value: { ...small, flexGrow: 1, flexShrink: 1, textAlign: 'right' },
  copy: { alignSelf: 'center', marginLeft: 8 },
})
