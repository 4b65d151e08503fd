import { reaction, when } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { ViewWrapper } from '@/components/sheets/ViewWrapper'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import type { RouteParams } from '@/navigation/route/RouteParams'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { leavePage } from '@/product/frame/leavePage'
import { pageHolds } from '@/product/frame/pageHolds'
import { useProductFocus } from '@/product/frame/useProductFocus'
import { BinaryPanel } from '../sheet/panels/BinaryPanel'
import { TimeChart } from './chart/TimeChart'
import { OptionsContent } from './page/OptionsContent'
import { OptionsTitleBar } from './page/OptionsTitleBar'
import { BinaryResultDialog } from './result/BinaryResultDialog'

/**
 * Keeps the product's rounds, ticks and bets up to date, reloading what gets lost. Returns a stop function.
 */
function keepGameAlive() {
  const { game } = Core.Launcher
  const reloadOnReturn = (isThere: () => boolean) =>
    reaction(isThere, (isBack) => isBack && TimeChart.reload())
  const ends = [
    game.hold(),
    reloadOnReturn(() => Store.appState === 'active'),
    reloadOnReturn(() => !!networkStatus.isConnect),
  ]
  // If the page opens before the product list has loaded, only its product's id is stored.
  const hasProducts = () => game.list.length > 0
  if (!hasProducts()) ends.push(when(hasProducts, () => BinaryPanel.setChart()))
  return () => {
    for (const end of ends) end()
  }
}

function useOptionsPage(params?: RouteParams['optionsPage']) {
  const { user } = Core.Launcher.user
  const hasResultDialog = Store.login && !!user?.gameBill

  useProductFocus('binary', params, { staysCovered: true })
  useWhileShown(() => pageHolds.margin.stream.hold())
  useWhileShown(() => Core.Launcher.game.refreshProducts())
  useOfflineNotice()
  useEffect(keepGameAlive, [])

  // A pick in the drawer replaces the parameters, but not the market tab that the user came from.
  const backTab = useRef<number>(undefined)
  useEffect(() => {
    backTab.current = params?.backTab ?? backTab.current
  }, [params])

  return {
    hasResultDialog,
    /** A new key resets the page to the line chart and the trades tab. */
    contentKey: JSON.stringify([params, Store.login, hasResultDialog]),
    handleBack: () => leavePage(backTab.current),
  }
}

/** The game page of Flarion: one contract in rounds of one length. */
export const OptionsPage = observer(({ route }: ScreenProps<'optionsPage'>) => {
  const page = useOptionsPage(route.params)
  return (
    <ViewWrapper style={styles.page}>
      <OptionsTitleBar goBack={page.handleBack} />
      <OptionsContent key={page.contentKey} />
      {page.hasResultDialog && <BinaryResultDialog />}
    </ViewWrapper>
  )
})

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: appTheme.colors.background } })
