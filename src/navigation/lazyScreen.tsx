/*
 * Gives screens that load on demand a full page to show meanwhile, with a title bar above a
 * spinner.
 */
import type { ComponentType } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { lazyView } from '@/components/lazyView'
import { appTheme } from '@/core/theme/appTheme'

const Loading = () => (
  <View style={styles.page}>
    <MyTitleBar />
    <ActivityIndicator style={styles.spinner} color={appTheme.colors.grey5} />
  </View>
)

/** A screen whose code loads when it is first opened. */
export const lazyScreen = <Props extends object>(load: () => Promise<ComponentType<Props>>) =>
  lazyView(load, Loading)

/**
 * The spinner takes all the height under the title bar, which puts it in the middle of that space.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.background },
  spinner: { flex: 1 },
})
