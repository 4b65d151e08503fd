import { navigator } from '@/navigation/route/navigator'

/** The way back from the sign-in page. Whoever has left meanwhile stays where they are. */
export const wayBack = {
  canGoBack: () => navigator.stack()?.at(-1) === 'loginPage' && navigator.canGoBack(),
  goBack: () => navigator.goBack(),
}
