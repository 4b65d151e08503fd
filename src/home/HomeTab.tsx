import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { HomeMarketList } from '@/market/home/HomeMarketList'
import { useAppStart } from './useAppStart'

export function HomeTab() {
  useAppStart()
  return (
    <View style={styles.page}>
      <HomeMarketList />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 8, backgroundColor: appTheme.colors.background },
})
