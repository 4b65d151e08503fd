/*
 * Writes a product's name with its smaller detail, and adds a kind label where products of several
 * kinds stand together. It reads the row's `product`, where the price cells read `figures`.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Text } from '@/components/uiKit'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { appTheme } from '@/core/theme/appTheme'
import { detailOf } from '@/market/rows/detailOf'
import type { MarketRow } from '@/market/rows/MarketRow'
import type { PlacedRow } from '../live/PlacedRow'

const { colors, guide } = appTheme

/**
 * The detail is nested in the name's text, so both share one line and are cut off as one.
 */
const Name = ({ row }: { row: MarketRow }) => (
  <Text style={styles.name} numberOfLines={1}>
    {row.extra.name[0]}
    <Text style={styles.detail}>{detailOf(row)}</Text>
  </Text>
)

/** A product's name in a list; mixed lists also show its kind. */
export const RowTitle = observer(({ data }: { data: PlacedRow }) => {
  const { t } = useTranslation()
  const { marginEnable, binaryEnable, perpetualEnable } = RemoteConfig
  const { product } = data
  const { isFavorAll, type } = product.extra
  // The label needs both a row marked for the mixed list and at least one of the three switches.
  // With only `marginEnable` on, a marked row shows its kind; with all three off, it shows just
  // the name.
  if (!isFavorAll || !(marginEnable || binaryEnable || perpetualEnable)) return <Name row={product} />
  return (
    <View style={styles.line}>
      <Name row={product} />
      <Text style={styles.kind} numberOfLines={1}>
        {t(`market.favorite.${type}`)}
      </Text>
    </View>
  )
})

/**
 * The name may shrink and the kind may not, so in a narrow row a long name is cut while the label
 * stays whole.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  name: { flexShrink: 1, fontSize: guide.fontSize.M, fontWeight: '500' },
  detail: { fontSize: guide.fontSize.XS10, color: colors.grey5 },
  kind: {
    flexShrink: 0,
    paddingHorizontal: 4,
    borderRadius: 2,
    overflow: 'hidden',
    fontSize: guide.fontSize.XS,
    lineHeight: 14,
    color: colors.yellow2,
    backgroundColor: colors.yellow1,
  },
})
