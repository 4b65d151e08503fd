/*
 * Draws a table that compares the two account levels, with a marker above the user's own column. A
 * Row lays out a label and one cell per level, and its cell function decides what stands in each.
 * The frame is no element of its own but is made of the cells' borders, so the rows have to fit
 * together to close it.
 */
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { CoinLogo } from '@/components/pictures/CoinLogo'
import { Divider } from '@/components/pictures/Divider'
import { Svg } from '@/components/pictures/Svg'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'

/** `limit` is what may be withdrawn, in USDT. */
const levels = [
  { name: 'basic', limit: 1000 },
  { name: 'standard', limit: 100000 },
] as const
/**
 * Derived from the list, so the names stay literal and give exact text keys such as
 * security.kyc.basic.
 */
type Level = (typeof levels)[number]

/**
 * edge closes the frame in the first and last row; the rows between leave it out and draw only the
 * sides.
 */
type RowProps = { label: string; current: Level; edge?: ViewStyle; cell: (level: Level) => ReactNode }

/**
 * The level is compared by reference, so current must be an element of levels and not a copy.
 * framed stands last in the styles because its colour has to win over the transparent one in cell.
 */
const Row = ({ label, current, edge, cell }: RowProps) => (
  <View role="row" style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    {levels.map((level) => (
      <View key={level.name} role="cell" style={[styles.cell, edge, level === current && styles.framed]}>
        {cell(level)}
      </View>
    ))}
  </View>
)

/** What an account may do before and after its owner is verified. The user's own column is framed. */
export function LevelsTable({ isVerified }: { isVerified: boolean }) {
  const { t } = useTranslation()
  const current = levels[isVerified ? 1 : 0]
  // Ignores the level, so a row that uses it reads the same in both columns.
  const tick = () => (
    <View role="img" aria-label={t('security.kyc.unlimited')}>
      <Svg source={Svgs.security.verified} width={21} fill={colors.grey5} stroke={colors.grey5} />
    </View>
  )
  const limit = (level: Level) => (
    <>
      <Text style={styles.value}>{level.limit}</Text>
      <CoinLogo code="USDT" size={12} />
    </>
  )
  return (
    <View>
      <View style={styles.markers}>
        <Text style={[styles.marker, !isVerified && styles.firstMarker]}>{t('security.kyc.current')}</Text>
      </View>
      <Divider />
      <View role="table" style={styles.table}>
        <Row
          label={t('security.kyc.features')}
          current={current}
          edge={styles.top}
          cell={({ name }) => <Text style={styles.value}>{t(`security.kyc.${name}`)}</Text>}
        />
        <Row label={t('security.kyc.coinLimitD')} current={current} cell={tick} />
        <Row label={t('security.kyc.coinLimitW')} current={current} cell={limit} />
        <Row label={t('security.kyc.fiatLimitD')} current={current} edge={styles.bottom} cell={tick} />
      </View>
      <Divider />
    </View>
  )
}

const { colors, guide } = appTheme
/**
 * Cells and marker share this width, and both containers pad 20 at the sides, so the marker lines
 * up with a column. Counted from the right edge it covers 20 to 116, over the second column;
 * firstMarker adds 96 and moves it to 116 to 212, over the first.
 */
const column = 96
/**
 * Cells keep their side borders even when transparent, so framing a column changes a colour and
 * shifts no content.
 */
const styles = StyleSheet.create({
  markers: { alignItems: 'flex-end', paddingHorizontal: 20, paddingBottom: 10 },
  marker: { width: column, textAlign: 'center', fontSize: guide.fontSize.S, color: colors.rise0 },
  firstMarker: { marginRight: column },
  table: { paddingHorizontal: 20, paddingVertical: 14 },
  row: { flexDirection: 'row' },
  label: {
    flex: 1,
    alignSelf: 'center',
    paddingRight: 12,
    fontSize: 13,
    lineHeight: 18,
    color: colors.grey8,
  },
  cell: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    width: column,
    minHeight: 58,
    borderLeftWidth: 1,
    borderRightWidth: 1,
    borderColor: 'transparent',
  },
  top: { borderTopWidth: 1, borderTopLeftRadius: 6, borderTopRightRadius: 6 },
  bottom: { borderBottomWidth: 1, borderBottomLeftRadius: 6, borderBottomRightRadius: 6 },
  framed: { borderColor: colors.rise0 },
  value: { textAlign: 'center', fontSize: 13, fontVariant: ['tabular-nums'] },
})
