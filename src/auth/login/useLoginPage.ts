import { useEffect } from 'react'
import { networkStatus } from '@/core/networkStatus'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'
import { Biometrics } from '../Biometrics'
import { Login } from './Login'

export function useLoginPage() {
  useEffect(() => {
    if (!networkStatus.isConnect) networkDisconnectAlert()
    Biometrics.isBiometricAvailable()
    return Login.reset
  }, [])
  return { kind: Login.tabIndex, handleKind: Login.setTabIndex }
}
