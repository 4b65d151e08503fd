import { observer } from 'mobx-react-lite'
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Screen } from '@/core/theme/Screen'
import { Overlay } from '../dialogs/Overlay'
import { Pressable } from '../press/Pressable'
import { handleBottomSheetClose } from '../sheets/handleBottomSheetClose'
import { useCloseWithScreen } from '../useCloseWithScreen'
import { OptionSheet } from './OptionSheet'
import { SettingSheet } from './SettingSheet'

const isIos = Platform.OS === 'ios'

/** The picture sources, which a press anywhere else closes. */
const PictureSheet = ({ around }: { around: StyleProp<ViewStyle> }) => (
  <>
    <Pressable style={around} accessible={false} tabIndex={-1} onPress={handleBottomSheetClose} />
    <SettingSheet type="PROFILE" />
  </>
)

/**
 * The personal-settings sheets, over the whole app. On iPhones the picture sources open inside the profile
 * dialog, which renders its own copy with `isGlobal` false.
 */
export const OptionSheetOverlay = observer(({ isGlobal = true }: { isGlobal?: boolean }) => {
  useCloseWithScreen(OptionSheet.close)
  const { type, visible } = OptionSheet
  if (!isGlobal) {
    if (!isIos || type !== 'PROFILE') return null
    return (
      <View style={styles.inDialog}>
        <PictureSheet around={styles.aroundDialog} />
      </View>
    )
  }

  const sheet =
    type === 'PROFILE'
      ? !isIos && <PictureSheet around={styles.all} />
      : type && <SettingSheet key={type} type={type} />
  return (
    <Overlay
      fullScreen
      isFrame
      transparent
      isVisible={visible && !!sheet}
      onRequestClose={handleBottomSheetClose}
      overlayStyle={styles.panel}
    >
      <View style={styles.all}>{sheet}</View>
    </Overlay>
  )
})

const styles = StyleSheet.create({
  all: { flex: 1 },
  panel: { padding: 0, backgroundColor: 'transparent' },
  // The sheet is positioned from the dialog's left edge and the end of its content.
  inDialog: { alignSelf: 'stretch' },
  aroundDialog: {
    position: 'absolute',
    top: -Screen.screenHeight,
    bottom: -Screen.screenHeight,
    left: -Screen.screenWidth,
    right: -Screen.screenWidth,
  },
})
