import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { MyTitleBar } from '../bars/MyTitleBar'
import { ModalWindow } from '../dialogs/ModalWindow'
import { lazyView } from '../lazyView'
import { checkPermission } from './checkPermission'

type Props = {
  visible: boolean
  close: () => void
  /** Gets the text of the first QR code, as it is. */
  onScan: (text: string) => void
  hasPermission: boolean
  updatePermission: (isAllowed: boolean) => void
}

const QrCamera = lazyView(() => import('@/platform/QrCamera').then((file) => file.QrCamera))

/** The full-screen scanner. It closes with the first QR code that it reads. */
export function ScanQRView({ visible, close, onScan, hasPermission, updatePermission }: Props) {
  const { t } = useTranslation()
  // The camera keeps reporting for a moment; a second code in view must not silently replace the first.
  const isListening = useRef(false)

  useEffect(() => {
    isListening.current = visible
  }, [visible])
  useEffect(() => {
    if (visible) checkPermission(t).then(updatePermission)
  }, [visible, t, updatePermission])

  const handleCode = (text: string) => {
    if (!text || !isListening.current) return
    isListening.current = false
    onScan(text)
    close()
  }

  if (!hasPermission) return null
  return (
    <ModalWindow isVisible={visible} onRequestClose={close}>
      <View style={styles.page}>
        <MyTitleBar back={close} />
        <View style={styles.preview}>
          {visible && <QrCamera onCode={handleCode} />}
          <View style={styles.frame} />
        </View>
      </View>
    </ModalWindow>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: Screen.statusBarHeight, backgroundColor: colors.background },
  preview: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.white1 },
  frame: { width: 250, height: 250, borderWidth: 2, borderColor: colors.primary, borderRadius: 16 },
})
