/*
 * Draws a row of pressable columns, each with an icon above a single line of text, and calls the
 * item's `handlePress` when its column is pressed.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import type { Drawing } from '@/assets/drawn/Drawing'
import { appTheme } from '@/core/theme/appTheme'
import { Svg } from '../pictures/Svg'
import { PressableOpacity } from '../press/PressableOpacity'
import { Text } from '../text/Text'

const { colors } = appTheme

/**
 * `text` is both the label and the React key, so it must be unique within a row.
 */
type Item = { source: Drawing; sourceWidth?: number; text: string; handlePress: () => void }

/** The row of icon buttons under a balance card. */
export const ButtonsView = ({ items, style }: { items: Item[]; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.row, style]}>
    {items.map(({ source, sourceWidth, text, handlePress }) => (
      <PressableOpacity key={text} style={styles.item} onPress={handlePress}>
        <View style={styles.icon}>
          <Svg source={source} width={sourceWidth} stroke={colors.black} />
        </View>
        <Text style={styles.text} numberOfLines={1}>
          {text}
        </Text>
      </PressableOpacity>
    ))}
  </View>
)

/**
 * `flex: 1` gives the columns equal widths however long their texts are. The fixed icon height
 * keeps the texts level when the drawings differ in size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 12, borderRadius: 8, backgroundColor: '#202020' },
  item: { flex: 1, alignItems: 'center' },
  icon: { alignItems: 'center', justifyContent: 'center', height: 20 },
  text: { marginTop: 8, fontSize: 12, lineHeight: 15, color: colors.grey5 },
})
