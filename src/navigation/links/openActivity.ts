import { buildConfig } from '@/platform/buildConfig'
import { isWebAddress } from '@/platform/isWebAddress'
import type { navigator } from '../route/navigator'
import { readPageToken } from '../web/readPageToken'

/**
 * Accepts only a plain image path. An address with its own scheme, such as "javascript:", could be anything.
 */
const isPicture = (address: string) =>
  !address.includes(':') && /\.(png|jpe?g|gif|tiff?|webp|bmp)$/i.test(address)

type Activity = {
  /** Names a page of the exchange, unless `target` is the page. */
  page: string
  /** A picture or a web address. */
  target: string
  btnText: string
  btnLink: string
}

/** Opens an activity page. The lottery page is interactive and needs the login token. */
export async function openActivity(navigate: typeof navigator.navigate, activity: Activity) {
  const { page, target, btnText, btnLink } = activity
  const address = `${buildConfig.SINGLE_PAGE_DOMAIN}/${page}/`
  if (page === 'lotteryEvent') {
    const token = await readPageToken()
    if (token) navigate('activityDetailPage', { url: address, token, isInteractivable: true })
    else navigate('loginPage')
    return
  }
  const url = page === 'actYavro' ? address : target
  if (page !== 'actYavro' && !isPicture(target) && !isWebAddress(target)) return
  navigate('activityDetailPage', { url, isInteractivable: false, btnText, btnLink })
}
