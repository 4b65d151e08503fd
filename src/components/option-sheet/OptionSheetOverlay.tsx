import { observer } from 'mobx-react-lite'
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native'
import { Overlay } from '../dialogs/Overlay'
import { Pressable } from '../press/Pressable'
import { handleBottomSheetClose } from '../sheets/handleBottomSheetClose'
import { OptionSheet } from './OptionSheet'
import { SettingSheet } from './SettingSheet'

const isIos = Platform.OS === 'ios'

/** The picture sources, which a press anywhere else closes. */
const PictureSheet = () => (
  <Pressable style={styles.all} accessible={false} tabIndex={-1} onPress={handleBottomSheetClose}>
    <SettingSheet type="PROFILE" />
  </Pressable>
)

/**
 * The sheets of the personal settings, over the whole app. An iPhone shows no window above a dialog's, so there the
 * profile dialog brings its own, with `isGlobal` false.
 */
export const OptionSheetOverlay = observer(({ isGlobal = true }: { isGlobal?: boolean }) => {
  const { type, visible } = OptionSheet
  if (!isGlobal) return isIos && type === 'PROFILE' ? <PictureSheet /> : null

  const sheet =
    type === 'PROFILE' ? !isIos && <PictureSheet /> : type && <SettingSheet key={type} type={type} />
  return (
    <Overlay
      fullScreen
      transparent
      isVisible={visible && !!sheet}
      onRequestClose={handleBottomSheetClose}
      overlayStyle={styles.panel}
    >
      <KeyboardAvoidingView style={styles.all} behavior={isIos ? 'padding' : undefined}>
        <View style={styles.all}>{sheet}</View>
      </KeyboardAvoidingView>
    </Overlay>
  )
})

const styles = StyleSheet.create({
  all: { flex: 1 },
  panel: { padding: 0, backgroundColor: 'transparent' },
})
