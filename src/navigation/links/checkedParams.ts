import { offerLoader } from '@/components/coin-picker/coinChoices'
import { Core } from '@/core/Core'

type Params = object | undefined
type Check = (...params: [string, string, string]) => Params | Promise<Params>

// Until the servers have said what is on offer, the page that opens finds out.
const coins = () => Core.Launcher.user.wallet?.toCrypto ?? []
const isListed = (coin: string) => !coins().length || coins().some(({ code }) => code === coin)
const isForSale = (coin: string, currency = 'USD') => {
  const { supports, quotas = [] } = Core.Launcher.user.payment ?? {}
  return (
    supports?.isKnown === false ||
    quotas.some(({ source, target }) => source === currency && target.includes(coin))
  )
}
const withRechargeable: Check = (coin) =>
  offerLoader('rechargeAble')?.isKnown === false ||
  coins().some(({ code, rechargeAble }) => code === coin && rechargeAble)
    ? { coin }
    : undefined

async function firstProvider(coin: string, currency: string) {
  const answer = await Core.Launcher.user.payment?.loadConfig(coin, currency).catch(() => undefined)
  return answer?.data?.[0]?.code
}

/**
 * Converts a link's parameters for the screens that need them; undefined when they refer to something
 * unknown.
 */
export const checkedParams: Record<string, Check> = {
  transferPage: () => ({ coin: 'USDT' }),
  withdrawPage: withRechargeable,
  sendPage: withRechargeable,
  depositPage: withRechargeable,
  currencyPage: (coin) => (isListed(coin) && isForSale(coin) ? { coin } : undefined),
  buyPage: (coin) => (isForSale(coin) ? { coin } : undefined),
  PaymentMethod: async (coin, fait, code) =>
    isForSale(coin, fait) && (await firstProvider(coin, fait)) === code ? { coin, fait, code } : undefined,
  announcementDetail(id) {
    const { notices, announcements } = Core.Launcher.app
    const isListed = notices.some((notice) => String(notice.id) === id)
    // Until the list is known, the page waits for it.
    return isListed || !announcements.noticeFeed.loader.isKnown ? { id } : undefined
  },
}
