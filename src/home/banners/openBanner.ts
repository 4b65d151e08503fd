import type { Banner } from '@/account/content/answers'
import { navigator } from '@/navigation/route/navigator'
import { redirectNativePath } from '@/navigation/route/redirectNativePath'
import { buildConfig } from '@/platform/buildConfig'
import { isWebAddress } from '@/platform/isWebAddress'

const brandCampaign = '5'

/** Opens what a banner advertises. A path of the app wins over the web target. */
export function openBanner({ nativePage, nativeTargetUrl, nativeText, hrefNative, key, name }: Banner) {
  const { navigate } = navigator
  if (nativePage) return redirectNativePath(navigate, nativePage, nativeTargetUrl, nativeText, hrefNative)
  if (key === '/') return
  if (key === '/eventCenter') return navigate('eventPage')
  if (key === '/lotteryEvent') return redirectNativePath(navigate, `activityDetailPage${key}`)
  const url = key === brandCampaign ? `${buildConfig.SINGLE_PAGE_DOMAIN}/actYavro/` : name
  // The page is shown inside the app, where an address such as "javascript:" would run.
  if (isWebAddress(url)) navigate('activityDetailPage', { url, isInteractivable: false, key })
}
