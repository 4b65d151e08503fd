import { StyleSheet, Text, View } from 'react-native'

export const Root = () => (
  <View style={styles.page}>
    <Text style={styles.name}>Yavro</Text>
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  name: { color: '#fff', fontSize: 32 },
})
