import { Store } from '@/core/Store'

/** Remembers who is signed in, and tells later whether that still holds: a late answer may be another user's. */
export function sameLogin() {
  const { login, loginTurn } = Store
  return () => Store.login === login && Store.loginTurn === loginTurn
}
