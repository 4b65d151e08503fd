/*
 * Shows a dialog with the captcha picture, the digit boxes and a send button while the `ImgVerify`
 * store is visible. Values and handlers come from `useImageVerify`: a typed digit goes to the
 * store and returns as a new `digits`, and both the button and the return key in the last box end
 * in the same `handleSend`. A press on the backdrop closes the store, which tells the waiting
 * caller 'quit'.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Platform, StyleSheet, View } from 'react-native'
import { Icons } from '@/assets/Icons'
import { Dialog } from '@/components/dialogs/Dialog'
import { SvgXml } from '@/components/pictures/SvgXml'
import { FlatButton } from '@/components/press/FlatButton'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { touchTarget } from '@/components/press/touchTarget'
import { Text } from '@/components/text/Text'
import { useCloseWithScreen } from '@/components/useCloseWithScreen'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { CaptchaPicture } from './CaptchaPicture'
import { DigitBoxes } from './DigitBoxes'
import { ImgVerify } from './ImgVerify'
import { useImageVerify } from './useImageVerify'

/** The picture captcha, over whatever screen asked for a code. */
export const ImageVerify = observer(() => {
  const { t } = useTranslation()
  // `close` can be handed over bare because the store binds its methods to itself.
  useCloseWithScreen(ImgVerify.close)
  // The hook reads the store during this component's render. That is what lets `observer` render
  // again when a digit or the picture changes.
  const { isVisible, picture, digits, isSending, ...handlers } = useImageVerify()
  const { handleDigit, handleReload, handleSend, handleClose } = handlers
  // The picture's address is also its `key`, so a reload mounts a new `CaptchaPicture` that starts
  // with its spinner.
  return (
    <Dialog
      isVisible={isVisible}
      animationType="slide"
      overlayStyle={styles.panel}
      onBackdropPress={handleClose}
    >
      <View style={styles.content}>
        <View style={styles.row}>
          {!!picture && <CaptchaPicture key={picture} address={picture} />}
          <PressableOpacity
            hitSlop={touchTarget(reloadSize)}
            accessibilityLabel={t('auth.newPicture')}
            onPress={handleReload}
          >
            <SvgXml xml={Icons.reload} width={reloadSize} color={colors.black} />
          </PressableOpacity>
        </View>
        <Text style={styles.note}>{t('login.getNote')}</Text>
        <DigitBoxes digits={digits} onChange={handleDigit} onSubmit={handleSend} />
        <FlatButton primary loading={isSending} containerStyle={styles.send} onPress={handleSend}>
          {t('login.send')}
        </FlatButton>
      </View>
    </Dialog>
  )
})

/**
 * Used both for the icon's width and for its touch area, so that the two change together.
 */
const reloadSize = 20
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  // Clear of a browser's keyboard, which is open from the start.
  panel: { marginBottom: Platform.OS === 'web' ? Screen.h(240) : 0 },
  content: { alignItems: 'center', gap: 20, paddingTop: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 56 },
  note: { fontSize: guide.fontSize.M, color: colors.grey8 },
  send: { alignSelf: 'stretch' },
})
