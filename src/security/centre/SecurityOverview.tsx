import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Ring } from '@/components/balance/Ring'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { SecurityItem } from './SecurityItem'
import { useSecurityOverview } from './useSecurityOverview'

/** The account's security level, and a link to each of its settings. */
export const SecurityOverview = observer(() => {
  const { percentage, level, items } = useSecurityOverview()
  const sections = [
    { percentage, color: colors.primary },
    { percentage: 100 - percentage, color: colors.grey4 },
  ]
  return (
    <View>
      <View style={styles.level}>
        <View style={styles.ring}>
          <Ring radius={40} innerRadius={32} sections={sections} />
          <Text style={styles.percentage}>{`${percentage}%`}</Text>
        </View>
        <Text style={styles.name}>{level}</Text>
      </View>
      {items.map((item) => (
        <SecurityItem key={item.title} {...item} />
      ))}
    </View>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  level: { alignItems: 'center', gap: 14, paddingTop: 8, paddingBottom: 20 },
  ring: { alignItems: 'center', justifyContent: 'center' },
  percentage: { position: 'absolute', fontSize: guide.fontSize.L, fontWeight: '600', color: colors.cyan },
  name: { color: colors.cyan },
})
