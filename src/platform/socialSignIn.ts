/*
 * Signs the user in with Google or Apple on a phone, and brings both answers into the same form.
 * Each provider's library is imported on demand, and Google's is configured as part of its
 * loading, so before its first call. A cancelled sign-in gives null from both, while other
 * failures reject.
 */
import { Platform } from 'react-native'
import { buildConfig } from './buildConfig'

/** Who a provider says the user is. `accessToken` is what the server checks that with; the rest may be empty. */
export type ProviderResult = { userID: string; accessToken: string; email: string; userName: string }

export type Provider = {
  /** Whether this build and device offer it. */
  readonly isAvailable: boolean
  /** Null when the user cancels. */
  signIn(): Promise<ProviderResult | null>
}

export type SocialSignInLayer = { google: Provider & { signOut(): Promise<void> }; apple: Provider }

async function loadGoogle() {
  const { GoogleSignin } = await import('@react-native-google-signin/google-signin')
  GoogleSignin.configure({
    webClientId: buildConfig.SERVER_CLIENT_ID,
    iosClientId: buildConfig.GOOGLE_IOS_CLIENT_ID || undefined,
    forceCodeForRefreshToken: true,
  })
  return GoogleSignin
}

let googleService: ReturnType<typeof loadGoogle> | undefined
/**
 * Keeps the promise and not the loaded module, so that calls made at the same time share one
 * import and one `configure`.
 */
function google() {
  googleService ??= loadGoogle()
  return googleService
}

const isIos = Platform.OS === 'ios'
/**
 * `Object` lets the code be read from whatever was thrown, even null or undefined.
 */
const isAppleCancel = (error: unknown) => Object(error).code === 'ERR_REQUEST_CANCELED'

export const socialSignIn: SocialSignInLayer = {
  google: {
    get isAvailable() {
      // On iOS Google needs the iOS client's id besides the server's; elsewhere the server's is
      // enough.
      return !!buildConfig.SERVER_CLIENT_ID && (!isIos || !!buildConfig.GOOGLE_IOS_CLIENT_ID)
    },
    async signIn() {
      const service = await google()
      await service.hasPlayServices()
      const answer = await service.signIn()
      // Google reports a cancel as an ordinary answer. Apple's library throws for it, hence the
      // `catch` further down.
      if (answer.type === 'cancelled') return null
      const { user, idToken } = answer.data
      return { userID: user.id, accessToken: idToken ?? '', email: user.email, userName: user.name ?? '' }
    },
    async signOut() {
      await (await google()).signOut()
    },
  },
  apple: {
    get isAvailable() {
      return isIos && buildConfig.APPLE_SIGN_IN
    },
    async signIn() {
      const { signInAsync, AppleAuthenticationScope: scope } = await import('expo-apple-authentication')
      try {
        const answer = await signInAsync({ requestedScopes: [scope.EMAIL, scope.FULL_NAME] })
        const { user: userID, identityToken, email } = answer
        return { userID, accessToken: identityToken ?? '', email: email ?? '', userName: '' }
      } catch (error) {
        if (isAppleCancel(error)) return null
        throw error
      }
    },
  },
}
