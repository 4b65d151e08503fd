/*
 * Does the start-up work that waits for the mounted root, then passes app-state and network
 * changes on to the stores until unmount. The handlers and the last network type live outside the
 * hook, so that type outlives a remount. "active" restarts the launcher and any other state closes
 * it, before the store learns of the state.
 */
import { useEffect } from 'react'
import { AppState, type AppStateStatus, Platform } from 'react-native'
import { Biometrics } from '@/auth/Biometrics'
import { yiDunImageVerify } from '@/auth/captcha/yiDunImageVerify'
import { Home } from '@/market/home/Home'
import { sendEvent } from '@/platform/eventLog'
import { type Network, onNetworkChange } from '@/platform/network'
import { orientation } from '@/platform/orientation'
import { splashScreen } from '@/platform/splashScreen'
import { Core } from '../Core'
import { InstallChannel } from '../config/InstallChannel'
import { networkStatus } from '../net/networkStatus'
import { Storage } from '../Storage'
import { Store } from '../Store'
import { networkDisconnectAlert } from '../toasts/networkDisconnectAlert'

const notePlatform = () => Storage.setPlatformOs(Platform.OS === 'ios' ? 'iOS' : 'Android')

function handleAppState(state: AppStateStatus) {
  if (state === 'active') {
    notePlatform()
    Core.Launcher.reStart()
    Biometrics.isBiometricAvailable()
  } else Core.Launcher.close()
  Store.setAppState(state)
}

let networkType: string | undefined

/**
 * Going from "wifi" to "cellular" while connected reports false, then true, so the change shows up
 * as a drop. The first report has no earlier type to differ from and sets the status once.
 */
function handleNetwork({ isConnected, type }: Network) {
  // From Wi-Fi to mobile the phone is never offline, but its connections are lost.
  if (networkType && type !== networkType) networkStatus.setIsConnect(false)
  networkType = type
  networkStatus.setIsConnect(isConnected)
  if (isConnected) Home.getWalletCrypto()
  else networkDisconnectAlert(false)
}

/** Start-up work after the root has mounted, and the reactions to going to the background or offline. */
export function useDeviceEvents() {
  useEffect(() => {
    // The listener below reports only later changes, so the current state is read here.
    Store.setAppState(AppState.currentState)
    splashScreen.hide()
    notePlatform()
    const appState = AppState.addEventListener('change', handleAppState)
    const endNetwork = onNetworkChange(handleNetwork)
    orientation.lockPortrait()
    sendEvent('FBSDKAppEvent_android_Yavro')
    InstallChannel.checkInstallChannel().catch(() => {})
    yiDunImageVerify.registerCallBack()
    return () => {
      appState.remove()
      endNetwork()
    }
  }, [])
}
