/** What the exchange shares with the builds that may talk to it. Its own copy: the client's may be wrong. */
export const settings = {
  get socketSignPhrase() {
    return process.env.EXPO_PUBLIC_SOCKET_SIGN_PHRASE || 'dev-only-phrase-019'
  },
  get registerSignKey() {
    return process.env.EXPO_PUBLIC_REGISTER_SIGN_KEY || 'dev-only-registration-key-of-40-letters.'
  },
}
