import { type ReactNode, useState } from 'react'
import { Modal, type ModalProps, StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Toast from 'react-native-toast-message'
import { getToastConfig } from '@/core/toasts/toastConfig'

type Props = Omit<ModalProps, 'visible' | 'children'> & { isVisible?: boolean; children?: ReactNode }

const toastConfig = getToastConfig()

/** Counts the openings. */
function useOpening(isVisible: boolean) {
  const [state, setState] = useState({ opening: 0, isVisible })
  if (state.isVisible === isVisible) return state.opening
  const opening = state.opening + (isVisible ? 1 : 0)
  setState({ opening, isVisible })
  return opening
}

/**
 * A window over everything, with a toast host of its own: the app's lies below. A browser stacks windows in the order
 * in which they were made, so each opening makes a new one.
 */
export function ModalWindow({ isVisible = false, children, ...rest }: Props) {
  const opening = useOpening(isVisible)
  return (
    <Modal key={opening} transparent animationType="fade" statusBarTranslucent {...rest} visible={isVisible}>
      <GestureHandlerRootView style={styles.all}>
        {children}
        {isVisible && <Toast config={toastConfig} />}
      </GestureHandlerRootView>
    </Modal>
  )
}

const styles = StyleSheet.create({ all: { flex: 1 } })
