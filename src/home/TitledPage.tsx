/*
 * Stacks a title bar over the children in a column that fills the screen; every prop except
 * children goes to the bar unchanged, so the bar's own type decides what a caller may pass.
 */
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { appTheme } from '@/core/theme/appTheme'

type Props = ComponentProps<typeof MyTitleBar> & { children: ReactNode }

/** A screen under its title bar. */
export const TitledPage = ({ children, ...bar }: Props) => (
  <View style={styles.page}>
    <MyTitleBar {...bar} />
    {children}
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: appTheme.colors.background },
})
