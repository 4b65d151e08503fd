/*
 * Shows the support chat at the address from `RemoteConfig`, or just the title bar while there is
 * none. The web view reports through `onNavigationState` whether it has a page to go back to. That
 * flag decides what `back` does and whether the round button over the page shows; the button and
 * the title bar's arrow share the same `back`.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { CenterTitleBar } from '@/components/bars/CenterTitleBar'
import { SvgXml } from '@/components/pictures/SvgXml'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { appTheme } from '@/core/theme/appTheme'
import { navigator } from '@/navigation/route/navigator'
import type { WebPageHandle } from '@/platform/WebPage'
import { MyWebview } from '../MyWebview'

const { colors } = appTheme

/** The customer-support chat. Back steps through its pages before it leaves. */
export const SupportPage = observer(() => {
  const { t } = useTranslation()
  // `MyWebview` uses this ref in place of its own, which lets `back` reach the page.
  const pageHandle = useRef<WebPageHandle>(null)
  const [canGoBack, setCanGoBack] = useState(false)
  // This steps through the web view's own history, whereas the pages under `WebScreen` are asked
  // by message to step back. Once the flag is false again, the next press leaves the screen.
  const back = () => (canGoBack ? pageHandle.current?.goBack() : navigator.goBack())
  return (
    <View style={styles.page}>
      <CenterTitleBar title={t('home.button.support')} back={back} />
      <View style={styles.page}>
        {RemoteConfig.csDomain ? (
          <MyWebview
            source={RemoteConfig.csDomain}
            isSourceForeign
            webViewProps={{ pageHandle, onNavigationState: setCanGoBack }}
          />
        ) : null}
        {canGoBack && (
          <TouchableOpacity style={styles.close} accessibilityLabel={t('kit.back')} onPress={back}>
            <SvgXml xml={Icons.close} width={14} color={colors.black} />
          </TouchableOpacity>
        )}
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.background },
  close: {
    position: 'absolute',
    top: 12,
    right: 12,
    zIndex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    backgroundColor: colors.grey4,
    opacity: 0.5,
  },
})
