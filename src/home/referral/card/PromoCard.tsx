/*
 * Draws an offer from the texts and the picture that it is given, and leaves what a press does to
 * the caller. The link is only a coloured text, since the whole card takes the press.
 */
import { StyleSheet, View } from 'react-native'
import { HomeIcons } from '@/assets/HomeIcons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Badge } from '@/components/text/Badge'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

type Props = {
  /**
   * SVG markup, not a path: it goes to SvgXml unchanged.
   */
  picture: string
  title: string
  /**
   * Also the label for screen readers, so it has to make sense without the title.
   */
  text: string
  link: string
  /**
   * Left out when missing or empty; the !! keeps an empty string from ending up as a child of the
   * View.
   */
  badge?: string
  onPress: () => void
}

/** A drawing beside an offer; all of it is one button. */
export const PromoCard = ({ picture, title, text, link, badge, onPress }: Props) => (
  <TouchableOpacity style={styles.card} accessibilityLabel={text} onPress={onPress}>
    <SvgXml xml={picture} width={134} height={124} />
    <View style={styles.offer}>
      <Text style={styles.title}>{title}</Text>
      <Text style={styles.text}>{text}</Text>
      <View style={styles.row}>
        <Text style={styles.link}>{link}</Text>
        <SvgXml xml={HomeIcons.referArrow} width={6} height={10} />
        {!!badge && <Badge value={badge} badgeStyle={styles.badge} textStyle={styles.badgeText} />}
      </View>
    </View>
  </TouchableOpacity>
)

const { colors, guide } = appTheme
/**
 * The automatic left margin pushes the badge to the far end of the row, away from the link and its
 * arrow.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20 },
  offer: { flex: 1, gap: 8 },
  title: { fontSize: guide.fontSize.S, color: colors.grey5 },
  text: { fontSize: guide.fontSize.L, lineHeight: 22, fontWeight: '500' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  link: { color: colors.primary },
  badge: { marginLeft: 'auto', paddingBottom: 0, paddingHorizontal: 7, backgroundColor: colors.primary },
  badgeText: { fontSize: guide.fontSize.XS10, color: colors.lightText },
})
