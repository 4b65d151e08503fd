/*
 * Shows the captcha service's page in a dialog as long as `serviceCaptcha` has an address.
 * Messages from the page go to `useServiceCaptcha`, which follows the loading state and passes the
 * token of a solved captcha on to `serviceCaptcha`. If the page isn't ready in time, a retry
 * button takes its place.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { Dialog } from '@/components/dialogs/Dialog'
import { SvgXml } from '@/components/pictures/SvgXml'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { useCloseWithScreen } from '@/components/useCloseWithScreen'
import { appTheme } from '@/core/theme/appTheme'
import { serviceCaptcha } from '@/platform/serviceCaptcha'
import { WebPage } from '@/platform/WebPage'
import { useServiceCaptcha } from './useServiceCaptcha'

/** The captcha service's page, over whatever screen needs it. */
export const ServiceCaptchaWindow = observer(() => {
  const { address, close } = serviceCaptcha
  useCloseWithScreen(close)
  return (
    <Dialog isVisible={!!address} overlayStyle={styles.panel} onBackdropPress={close}>
      <View style={styles.page}>{!!address && <Captcha address={address} />}</View>
    </Dialog>
  )
})

/**
 * Mounted only while there is an address, so the loading state and its timer start afresh when a
 * captcha is opened after another was closed.
 */
function Captcha({ address }: { address: string }) {
  const { t } = useTranslation()
  const { state, handleMessage, handleRetry } = useServiceCaptcha()
  // Returning here unmounts the page. A retry sets the state to 'loading', which mounts a new
  // `WebPage` and starts the timer again.
  if (state === 'failed') {
    return (
      <PressableOpacity style={styles.over} onPress={handleRetry}>
        <Text style={styles.text}>{t('network.disconnect')}</Text>
        <SvgXml xml={Icons.reload} width={20} color={colors.black} />
      </PressableOpacity>
    )
  }
  // The spinner comes after the page so that it is drawn on top of it.
  return (
    <>
      <WebPage
        address={address}
        beforeLoad=""
        onMessage={handleMessage}
        // It counts as loading until its time is up.
        renderFailure={() => <View style={[styles.over, styles.blank]} />}
      />
      {state === 'loading' && <ActivityIndicator style={styles.over} color={colors.black} />}
    </>
  )
}

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  panel: { paddingTop: 48 },
  page: { height: 260 },
  over: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center', gap: 20 },
  blank: { backgroundColor: '#222222' },
  text: { textAlign: 'center', fontSize: guide.fontSize.M, color: colors.grey8 },
})
