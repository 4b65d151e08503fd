const isSignedIn = (status: string | null) => !!status?.startsWith('true')

/**
 * All tabs share one session. When another tab signs in or out, this one starts anew: it would show one user's money
 * and move the other's.
 */
export function followOtherTabs(loginKey: string, endLogin: () => void) {
  window.addEventListener('storage', ({ key, oldValue, newValue }) => {
    if (key !== loginKey || isSignedIn(oldValue) === isSignedIn(newValue)) return
    // Over a slow network the old page stays for seconds. A press, or an act that still waits, would count for the next user.
    endLogin()
    document.body.inert = true
    window.location.reload()
  })
}

/** Calls `act` whenever another tab writes this key to the device's store. Returns what ends it. */
export function onOtherTabsWrite(key: string, act: () => void) {
  const follow = (event: StorageEvent) => {
    if (event.key === key && event.newValue !== null) act()
  }
  window.addEventListener('storage', follow)
  return () => window.removeEventListener('storage', follow)
}
