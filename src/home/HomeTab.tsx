import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { PageView } from '@/core/PageView'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { DailyPopUp } from './banners/DailyPopUp'
import { HomePage } from './HomePage'
import { HomeHeader } from './header/HomeHeader'
import { UsdtWithdrawSheet } from './header/UsdtWithdrawSheet'
import { useAppStart } from './start/useAppStart'
import { useUserStart } from './start/useUserStart'

/** The first screen. It stays mounted under all others, so it also runs the start-up tasks. */
export const HomeTab = observer(() => {
  const [isWithdrawShown, setShowWithdrawSheet] = useState(false)
  // A reaction, so that the hidden home tab doesn't render again while another screen is opening.
  useEffect(
    () =>
      reaction(
        () => PageView.page,
        (page) => page === 'homeTab' && setShowWithdrawSheet(false),
      ),
    [],
  )
  useAppStart(Store.loading)
  useUserStart(Store.login)
  return (
    <View style={styles.screen}>
      <HomeHeader />
      <HomePage setShowWithdrawSheet={setShowWithdrawSheet} />
      <UsdtWithdrawSheet visible={isWithdrawShown} onClose={() => setShowWithdrawSheet(false)} />
      <DailyPopUp />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden', backgroundColor: appTheme.colors.background },
})
