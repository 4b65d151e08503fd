/*
 * Puts a panel style, a backdrop style and an optional cross around `Overlay`, which gets the
 * remaining props. Visibility stays with the parent, and the cross calls the same handler as a
 * press on the backdrop. While a question is visible, an effect also makes room for it among the
 * messages.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Icons } from '@/assets/Icons'
import { Screen } from '@/core/theme/Screen'
import { makeRoomForQuestion } from '@/core/toasts/toastMsgShow'
import { SvgXml } from '../pictures/SvgXml'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { touchTarget } from '../press/touchTarget'
import { Overlay, type OverlayProps } from './Overlay'

const crossSize = Screen.w(16)

type Props = OverlayProps & {
  /**
   * Also the default of `isQuestion`: a dialog without a cross counts as a question unless told
   * otherwise.
   */
  hideClose?: boolean
  /** It waits for an answer, which messages must not cover. */
  isQuestion?: boolean
}

/** A framed dialog. It never hides itself: a press outside it or on its cross asks the parent to. */
export function Dialog({ hideClose = false, isQuestion = hideClose, children, ...rest }: Props) {
  const { t } = useTranslation()
  const isAsking = isQuestion && !!rest.isVisible
  // What `makeRoomForQuestion` returns serves as the cleanup, run when the question is hidden or
  // unmounted.
  useEffect(() => (isAsking ? makeRoomForQuestion() : undefined), [isAsking])
  // The merged styles must follow the spread, or the caller's would replace them instead of adding
  // to them.
  return (
    <Overlay
      {...rest}
      backdropStyle={[styles.backdrop, rest.backdropStyle]}
      overlayStyle={[styles.panel, rest.overlayStyle]}
    >
      {children}
      {!hideClose && (
        <TouchableOpacity
          style={styles.cross}
          hitSlop={touchTarget(crossSize)}
          accessibilityLabel={t('kit.close')}
          onPress={rest.onBackdropPress}
        >
          <SvgXml xml={Icons.close} width={crossSize} color="#888888" />
        </TouchableOpacity>
      )}
    </Overlay>
  )
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: '#121212', opacity: 0.8 },
  panel: {
    width: '85%',
    maxWidth: 340,
    paddingTop: 30,
    paddingHorizontal: 15,
    paddingBottom: 15,
    borderRadius: 10,
    backgroundColor: '#222222',
  },
  cross: { position: 'absolute', top: 15, right: 15 },
})
