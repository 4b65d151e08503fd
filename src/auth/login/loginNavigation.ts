import { navigator } from '@/navigation/route/navigator'

/** Goes back from the sign-in page, unless the user has already left it. */
export const loginNavigation = {
  canGoBack: () => navigator.stack()?.at(-1) === 'loginPage' && navigator.canGoBack(),
  goBack: () => navigator.goBack(),
}
