import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { LoadFailed } from './LoadFailed'

/** Covers the page that a phone's web view shows when an address can't be loaded. */
export const renderPageFailure = (retry: () => void) => (
  <View style={[StyleSheet.absoluteFill, styles.cover]}>
    <LoadFailed onRetry={retry} />
  </View>
)

const styles = StyleSheet.create({ cover: { backgroundColor: appTheme.colors.background } })
