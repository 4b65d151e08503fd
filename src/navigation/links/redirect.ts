/*
 * Turns the path of a link into a change of screen. The path is parsed into a route name and
 * parameters, which then pass the checks in a fixed order: known and open route, login, product,
 * activity, and last the route's own parameter check. Each special case returns, so a later step
 * can rely on the earlier ones.
 */
import { Platform } from 'react-native'
import { Lang } from '@/core/language/Lang'
import { Store } from '@/core/Store'
import { openProduct } from '@/market/list/openProduct'
import type { Redirect } from '../route/redirectNativePath'
import { isInRoute, type RouteName } from '../route/routeNames'
import { checkedParams } from './checkedParams'
import { languageEntry } from './languageEntry'
import { openActivity } from './openActivity'
import { parseLink } from './parseLink'
import { isProductRoute, linkedProduct } from './productLink'

const loginOnly: RouteName[] = [
  'assetsTab',
  'notificationPage',
  'securityPage',
  'passwordPage',
  'fundPage',
  'phonePage',
  'emailPage',
  'kycPage',
  'addressPage',
  'addAddressPage',
  'deleteAccountPage',
  'marginHistoryNew',
  'spotHistoryNew',
  'perpetualHistoryNew',
  'c2cTradePage',
  'referPage',
  'referRulePage',
  'transferPage',
  'withdrawPage',
  'sendPage',
  'depositPage',
  'currencyPage',
  'buyPage',
  'PaymentMethod',
  'binaryPrizePage',
  'predictionPage',
]

/** Screens that a link doesn't open here. */
const isClosed = (route: RouteName) =>
  route === 'forgetPage' ||
  (route === 'deleteAccountPage' && Platform.OS !== 'ios') ||
  (route === 'c2cTradePage' && Lang.language !== 'zh-CN')

/** A link that fails a check is silently ignored. */
export const redirect: Redirect = async (navigate, path = '', images = '', btnText = '', btnLinks = '') => {
  const { route, params, image = '' } = parseLink(path)
  if (!isInRoute(route) || isClosed(route)) return
  // The closed routes are dropped before this, so a signed-out user on Android who follows a link
  // to `deleteAccountPage` sees nothing happen, not the login page.
  if (loginOnly.includes(route) && !Store.login) return navigate('loginPage')
  if (isProductRoute(route)) {
    const [kind, code] = linkedProduct(route, params[0])
    // Without a code nothing opens, and the link ends here all the same.
    if (code) openProduct(kind, code, { navigate })
    return
  }
  if (route === 'activityDetailPage') {
    const target = languageEntry(images) || image
    return openActivity(navigate, { page: params[0], target, btnText, btnLink: languageEntry(btnLinks) })
  }
  const check = checkedParams[route]
  // A route with no entry gets `{}` and opens; a check that gives a falsy result stops the link.
  const checked = check ? await check(...params) : {}
  if (checked) navigate(route, checked as never)
}
