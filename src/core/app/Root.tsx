/*
 * Stacks the whole app in layers, where a later sibling lies over an earlier one. Screens come
 * first, then the overlays that share their safe area, then the shield against hasty taps, and
 * toasts on top. The shield is driven by a shared count: when the loading cover goes away soon
 * after a tap it raises that count, and the shield renews itself.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import Toast from 'react-native-toast-message'
import { Captchas } from '@/auth/captcha/Captchas'
import { VerificationSheet } from '@/auth/verification/VerificationSheet'
import { Boundary } from '@/components/boundary/Boundary'
import { Windows } from '@/components/dialogs/Windows'
import { KitEntry } from '@/components/kit-page/KitEntry'
import { OptionSheetOverlay } from '@/components/option-sheet/OptionSheetOverlay'
import { closedLayers } from '@/components/press/closedLayers'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { RootNavigator } from '@/navigation/RootNavigator'
import { KeyboardWatch } from '@/platform/screenEdges'
import { TradeShareCard } from '@/trade/margin/share/TradeShareCard'
import { StatusBar } from '../theme/StatusBar'
import { getToastConfig } from '../toasts/toastConfig'
import { LoadingOverlay } from './LoadingOverlay'
import { SafeAreaContainer } from './SafeAreaContainer'
import { useDeviceEvents } from './useDeviceEvents'

/**
 * Built once, so that every render hands the toasts the same object.
 */
const toastConfig = getToastConfig()

/** Over everything, when a window has closed: what it uncovers is new under the finger. */
const UncoveredShield = observer(() => <DoubleTapShield renewOn={closedLayers.count} />)

/** Every screen, and above them what can cover any of them. */
export function Root() {
  useDeviceEvents()
  // The shield stands outside the safe area, so it also lies over the strips at the phone's edges.
  // The toast layer fills the screen above it, and "box-none" lets touches pass wherever no toast
  // is.
  return (
    <GestureHandlerRootView style={styles.all}>
      <SafeAreaProvider>
        <KeyboardWatch>
          <Windows>
            <SafeAreaContainer>
              <StatusBar />
              <Boundary place="root">{KitEntry ? <KitEntry /> : <RootNavigator />}</Boundary>
              <Boundary place="overlays" isStrip>
                <LoadingOverlay />
                <Captchas />
                <VerificationSheet />
                <OptionSheetOverlay />
                <TradeShareCard />
              </Boundary>
            </SafeAreaContainer>
          </Windows>
        </KeyboardWatch>
      </SafeAreaProvider>
      <UncoveredShield />
      <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
        <Toast config={toastConfig} />
      </View>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({ all: { flex: 1 } })
