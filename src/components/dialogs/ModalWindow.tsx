import { type ReactNode, useEffect, useState } from 'react'
import { Modal, type ModalProps, Platform, StyleSheet } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import Toast from 'react-native-toast-message'
import { keepToastAfterWindow } from '@/core/toasts/currentToast'
import { getToastConfig } from '@/core/toasts/toastConfig'
import { ModalArea } from '@/platform/screenEdges'
import { useCloseOnBack } from '../useCloseOnBack'
import { NestedModal } from './NestedModal'

export type WindowProps = Omit<ModalProps, 'visible' | 'onRequestClose' | 'children'> & {
  isVisible?: boolean
  onRequestClose?: () => void
  children?: ReactNode
}

const toastConfig = getToastConfig()
const orientations: ModalProps['supportedOrientations'] = ['portrait', 'landscape']

/** Counts the openings. */
function useOpening(isVisible: boolean) {
  const [state, setState] = useState({ opening: 0, isVisible })
  if (state.isVisible === isVisible) return state.opening
  const opening = state.opening + (isVisible ? 1 : 0)
  setState({ opening, isVisible })
  return opening
}

function WindowToast() {
  useEffect(keepToastAfterWindow, [])
  return <Toast config={toastConfig} />
}

/**
 * A modal with its own toast host, because the app's host is below it. A browser stacks modals in creation
 * order, so each opening mounts a new one.
 */
export function ModalWindow({ isVisible = false, animationType = 'fade', children, ...rest }: WindowProps) {
  const opening = useOpening(isVisible)
  useCloseOnBack(isVisible, rest.onRequestClose)
  // A browser's modal holds the focus until it has faded out: digits typed below it would be lost.
  const vanishes = Platform.OS === 'web' && !isVisible
  const Window = Platform.OS === 'ios' ? NestedModal : Modal
  return (
    <Window
      key={opening}
      transparent
      animationType={vanishes ? 'none' : animationType}
      statusBarTranslucent
      navigationBarTranslucent
      supportedOrientations={orientations}
      {...rest}
      visible={isVisible}
    >
      <GestureHandlerRootView style={styles.all}>
        <ModalArea>{children}</ModalArea>
        {isVisible && <WindowToast />}
      </GestureHandlerRootView>
    </Window>
  )
}

const styles = StyleSheet.create({ all: { flex: 1 } })
