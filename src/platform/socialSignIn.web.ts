import { buildConfig, fullAddress } from './buildConfig'
import type { Provider, ProviderResult, SocialSignInLayer } from './socialSignIn'

const closedCheckPeriod = 300

function resultOf(data: unknown): ProviderResult {
  const text = (name: keyof ProviderResult) => String(Object(data)[name] ?? '')
  return {
    userID: text('userID'),
    accessToken: text('accessToken'),
    email: text('email'),
    userName: text('userName'),
  }
}

/** Opens the page in a window of its own. The page posts the result to its opener; closing it cancels. */
function ask(source: string) {
  return new Promise<ProviderResult | null>((resolve, reject) => {
    const address = new URL(fullAddress(buildConfig.SOCIAL_SIGN_IN_URL))
    address.searchParams.set('source', source)
    const page = window.open(address, '_blank', 'popup,width=420,height=640')
    if (!page) return reject(new Error('The browser has blocked the sign-in window'))
    const finish = (result: ProviderResult | null) => {
      clearInterval(watch)
      window.removeEventListener('message', listen)
      page.close()
      resolve(result)
    }
    const listen = (event: MessageEvent) => {
      if (event.source === page && event.origin === address.origin) finish(resultOf(event.data))
    }
    const watch = setInterval(() => page.closed && finish(null), closedCheckPeriod)
    window.addEventListener('message', listen)
  })
}

const provider = (source: string): Provider => ({
  get isAvailable() {
    return !!buildConfig.SOCIAL_SIGN_IN_URL
  },
  signIn: () => ask(source),
})

/**
 * The providers' libraries work only on phones. In the browser a page named in the settings simulates them.
 */
export const socialSignIn: SocialSignInLayer = {
  google: Object.assign(provider('GOOGLE'), { signOut: async () => {} }),
  apple: provider('APPLE'),
}
