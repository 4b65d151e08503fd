/*
 * Draws one cell of a shortcut grid; the press and the texts come from the caller. The label is
 * also given to the touchable itself, so that screen readers announce the whole cell by it.
 */
import { StyleSheet } from 'react-native'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = { source: string; title: string; onPress: () => void }

/** A shortcut's icon over its label, a quarter of a row wide. */
export const BtnItem = ({ source, title, onPress }: Props) => (
  <TouchableOpacity style={styles.cell} accessibilityLabel={title} onPress={onPress}>
    <SvgXml xml={source} height={35} color={colors.black} />
    <Text style={styles.title} numberOfLines={2}>
      {title}
    </Text>
  </TouchableOpacity>
)

const { colors, guide } = appTheme
/**
 * At 25% four cells fill a row of a wrapping parent, so spacing belongs in the padding; a gap
 * between the cells would push the fourth down.
 */
const styles = StyleSheet.create({
  cell: { alignItems: 'center', gap: 4, width: '25%', paddingVertical: 9, paddingHorizontal: 2 },
  title: { textAlign: 'center', fontSize: guide.fontSize.S },
})
