/*
 * Heads a form with a coin's logo and code above its full name. It looks nothing up: when useSend
 * has no full name it passes the code, which then appears twice.
 */
import { StyleSheet, View } from 'react-native'
import { CoinLogo } from '@/components/sheetKit'
import { Text } from '@/components/uiKit'
import { walletStyles } from '../walletStyles'

export const CoinHeader = ({ coin, fullName }: { coin: string; fullName: string }) => (
  <View style={styles.header}>
    <View style={walletStyles.row}>
      <CoinLogo code={coin} size={30} />
      <Text style={styles.code}>{coin}</Text>
    </View>
    <Text style={walletStyles.caption}>{fullName}</Text>
  </View>
)

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 2 },
  code: { fontSize: 26, fontWeight: '500' },
})
