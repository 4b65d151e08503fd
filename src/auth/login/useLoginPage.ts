import { reaction } from 'mobx'
import { useEffect } from 'react'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { Biometrics } from '../Biometrics'
import { Login } from './Login'
import { loginNavigation } from './loginNavigation'

/** The last run's session can come back late, when the network does. Then nobody needs to sign in. */
const leaveWhenRestored = () =>
  reaction(
    () => Core.Launcher.user.isRestoring,
    () => {
      if (Store.login && loginNavigation.canGoBack()) loginNavigation.goBack()
    },
  )

export function useLoginPage() {
  useEffect(() => {
    Biometrics.isBiometricAvailable()
    return Login.reset
  }, [])
  useEffect(leaveWhenRestored, [])
  return { kind: Login.tabIndex, handleKind: Login.setTabIndex }
}
