import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import { AboveKeyboard } from '@/platform/screenEdges'
import { PageView } from '../PageView'
import { appTheme } from '../theme/appTheme'

const { background, bottomBackground, white } = appTheme.colors

/** Pages whose lower edge is a bar; the strip below it on an iPhone takes the bar's colour. */
const barPages = [
  'homeTab',
  'marketTab',
  'assetsTab',
  'productPage',
  'optionsPage',
  'spotPage',
  'systemBar',
  'perpetualPage',
  'showDrawer',
  'AssetWithdraw',
]

const IosArea = observer(({ children }: { children: ReactNode }) => (
  <View style={styles.all}>
    <SafeAreaView edges={['top']} style={{ backgroundColor: background }} />
    <SafeAreaView
      edges={['left', 'right', 'bottom']}
      style={[
        styles.all,
        { backgroundColor: barPages.includes(PageView.page) ? bottomBackground : background },
      ]}
    >
      {children}
    </SafeAreaView>
  </View>
))

const Area = ({ children }: { children: ReactNode }) => (
  <SafeAreaView style={[styles.all, { backgroundColor: white }]}>
    <AboveKeyboard>{children}</AboveKeyboard>
  </SafeAreaView>
)

/** Keeps every page clear of the phone's notch and edges, and of Android's keyboard. */
export const SafeAreaContainer = Platform.OS === 'ios' ? IosArea : Area

const styles = StyleSheet.create({ all: { flex: 1 } })
