/*
 * Lays out the referral figures: the total commission in a large card, four smaller tiles in two
 * rows, and the affiliate banner last. The figures arrive as finished texts, so nothing is
 * calculated or formatted here. All of it scrolls as one body.
 */
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { SvgXml } from '@/components/pictures/SvgXml'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { AffiliateBanner } from '../AffiliateBanner'

/**
 * Texts and not numbers, so that a placeholder such as "--" can stand in for a figure that isn't
 * known yet.
 */
type Props = Record<'total' | 'today' | 'invites' | 'deposit' | 'trading', string>

/**
 * The unit is nested in the value's Text, so both flow on one line and the unit only overrides the
 * size. The caption grows to fill the spare height, which keeps the values of two neighbouring
 * tiles level when one caption wraps.
 */
const Tile = ({
  icon,
  caption,
  value,
  unit,
}: {
  /**
   * The SVG markup itself, not a name or an address.
   */
  icon: string
  caption: string
  value: string
  /**
   * Left out for tiles whose value stands alone; an empty text counts as left out.
   */
  unit?: string
}) => (
  <View style={styles.tile}>
    <SvgXml xml={icon} width={25} height={24} />
    <Text style={styles.tileCaption}>{caption}</Text>
    <Text style={styles.tileValue}>
      {value}
      {!!unit && <Text style={styles.tileUnit}>{` ${unit}`}</Text>}
    </Text>
  </View>
)

export function Overview({ total, today, invites, deposit, trading }: Props) {
  const { t } = useTranslation()
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.body}>
      <View style={styles.card}>
        <SvgXml xml={Icons.trumpy} width={32} />
        <Text style={styles.caption}>{t('refer.commission')}</Text>
        <Text style={styles.total}>{total}</Text>
        <Text style={styles.unit}>USDT</Text>
      </View>
      <View style={styles.row}>
        <Tile icon={Icons.referearning} caption={t('refer.todaysEarning')} value={today} unit="USDT" />
        <Tile icon={Icons.referadd} caption={t('refer.referrals')} value={invites} />
      </View>
      <View style={styles.row}>
        <Tile icon={Icons.referdeposit} caption={t('refer.referralDeposit')} value={deposit} />
        <Tile icon={Icons.refertrade} caption={t('refer.referralTrade')} value={trading} />
      </View>
      <AffiliateBanner />
    </ScrollView>
  )
}

/**
 * The components above read these constants only while rendering, after the whole module has run,
 * so declaring them down here works. Reading them at the top level above this line would throw.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  body: { gap: 18, padding: 20 },
  card: {
    alignItems: 'center',
    gap: 4,
    padding: 20,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: colors.greyOutline,
  },
  caption: { marginTop: 4, color: colors.grey5 },
  total: { fontSize: 35, fontWeight: '600' },
  unit: { fontSize: guide.fontSize.S },
  row: { flexDirection: 'row', gap: 18 },
  tile: { flex: 1, gap: 8, padding: 14, borderRadius: 8, backgroundColor: colors.grey0 },
  tileCaption: { flexGrow: 1, fontSize: guide.fontSize.S, color: colors.grey8 },
  tileValue: { fontSize: 22, fontWeight: '500' },
  tileUnit: { fontSize: guide.fontSize.XS10 },
})
