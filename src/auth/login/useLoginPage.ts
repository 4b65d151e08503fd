import { useEffect } from 'react'
import { Biometrics } from '../Biometrics'
import { Login } from './Login'

export function useLoginPage() {
  useEffect(() => {
    Biometrics.isBiometricAvailable()
    return Login.reset
  }, [])
  return { kind: Login.tabIndex, handleKind: Login.setTabIndex }
}
