import { Store } from '@/core/Store'

/** Remembers who is signed in, and tells later whether that still holds: a late answer may be another user's. */
export function sameLogin() {
  const { login, loginTurn } = Store
  return () => Store.login === login && Store.loginTurn === loginTurn
}

/**
 * The same for what belongs to a user. Nothing does while nobody is signed in: the server may not have heard of the
 * sign-out yet and still answer with the last user's.
 */
export function sameUser() {
  const isSameLogin = sameLogin()
  return () => Store.login && isSameLogin()
}
