/** Settings shared with the app's builds. A separate copy, so that a mistake in the client's is caught. */
export const settings = {
  get socketSignPhrase() {
    return process.env.EXPO_PUBLIC_SOCKET_SIGN_PHRASE || 'dev-only-phrase-019'
  },
  get registerSignKey() {
    return process.env.EXPO_PUBLIC_REGISTER_SIGN_KEY || 'dev-only-registration-key-of-40-letters.'
  },
}
