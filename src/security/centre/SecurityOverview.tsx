/*
 * Draws the security level as a ring with a percentage and a name, and below it the rows that lead
 * to the settings. All values come from `useSecurityOverview`. The rows whose titles depend on the
 * account wait for the profile inside `WhenKnown`, while the others show at once.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Ring } from '@/components/balance/Ring'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { Text } from '@/components/text/Text'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import { SecurityItem, type SecurityItemProps } from './SecurityItem'
import { useSecurityOverview } from './useSecurityOverview'

/** The account's security level, and a link to each of its settings. */
export const SecurityOverview = observer(() => {
  const { percentage, level, profile, ownItems, otherItems } = useSecurityOverview()
  // The two parts add up to 100: a percentage of 80 gives 80 in the main colour and 20 in grey. An
  // unknown percentage leaves the ring wholly grey.
  const sections = [
    { percentage: percentage ?? 0, color: colors.primary },
    { percentage: 100 - (percentage ?? 0), color: colors.grey4 },
  ]
  // A title that changes with its status, such as from creating to changing a password, is a new
  // key, so React mounts a new row for it.
  const rows = (items: SecurityItemProps[]) =>
    items.map((item) => <SecurityItem key={item.title} {...item} />)
  return (
    <View>
      <View style={styles.level}>
        <View style={styles.ring}>
          <Ring radius={40} innerRadius={32} sections={sections} />
          <Text style={styles.percentage}>{figure(percentage, { suffix: '%' })}</Text>
        </View>
        <Text style={styles.name}>{level}</Text>
      </View>
      <WhenKnown loader={profile}>{rows(ownItems)}</WhenKnown>
      {rows(otherItems)}
    </View>
  )
})

const { colors, guide } = appTheme
/**
 * The percentage is positioned absolutely and centred by `ring`, which lays it over the middle of
 * the drawing.
 */
const styles = StyleSheet.create({
  level: { alignItems: 'center', gap: 14, paddingTop: 8, paddingBottom: 20 },
  ring: { alignItems: 'center', justifyContent: 'center' },
  percentage: { position: 'absolute', fontSize: guide.fontSize.L, fontWeight: '600', color: colors.cyan },
  name: { color: colors.cyan },
})
