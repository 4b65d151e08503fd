import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { Core } from '@/core/Core'
import { networkStatus } from '@/core/net/networkStatus'
import { Store } from '@/core/Store'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'
import { navigator } from '@/navigation/route/navigator'
import { type CoinPicker, type SetShow, type Shortcut, type ShortcutKey, shortcuts } from './shortcuts'

/** The presses of a grid of shortcuts, and the props of its coin picker. */
export function useShortcuts(setShow: SetShow) {
  const [picker, setPicker] = useState<CoinPicker>({ filter: 'rechargeAble', path: 'depositPage' })
  const [isPickerShown, setIsPickerShown] = useState(false)
  // Keeps a second tap from opening a second screen, until the user is back.
  const isBusy = useRef(false)
  const release = useCallback(() => {
    isBusy.current = false
  }, [])
  useFocusEffect(release)

  const showPicker = (wanted: CoinPicker) => {
    setPicker(wanted)
    setIsPickerShown(true)
  }

  return {
    handlePress(key: ShortcutKey) {
      const { needsNetwork, needsLogin, isSheet, open }: Shortcut = shortcuts[key]
      if (needsNetwork && !networkStatus.isConnect) return networkDisconnectAlert()
      if (isBusy.current && !isSheet) return
      // Whether the user is signed in is known in a moment.
      if (needsLogin && Core.Launcher.user.isConfirming) return
      const result =
        needsLogin && !Store.login ? navigator.navigate('loginPage') : open({ ...setShow, showPicker })
      if (!isSheet) isBusy.current = result !== false
    },
    pickerProps: {
      ...picker,
      visible: isPickerShown,
      close() {
        setIsPickerShown(false)
        release()
      },
    },
  }
}
