import type { Currency } from '@/account/wallet/Currency'
import { Core } from '@/core/Core'
import { displayName } from '@/core/language/displayName'
import type { Loader } from '@/core/loading/Loader'

export type CoinChoice = { coin: string; configName: string }

export type OfferedCoin = Pick<Currency, 'code' | 'name' | 'fullName'>

/** "isAsset" for the user's balance list, "buyAble", or a coin record's field that says what may be done with it. */
export type CoinFilter = 'isAsset' | 'buyAble' | 'rechargeAble' | 'withdrawAble' | 'transferAble'

const trending = ['BTC', 'ETH', 'USDT']

/** The name of the pair in which a coin is traded. */
function nameOfPair(coin: string) {
  if (coin === 'USDT') return coin
  const name = Object.values(Core.Launcher.spot.total)
    .filter(({ config }) => config?.baseCurrency === coin)
    .at(-1)?.config?.name
  return displayName(name)
}

/** The wallet's coins that the operation allows. */
export function offeredCoins(filter: CoinFilter): OfferedCoin[] {
  const { wallet, payment } = Core.Launcher.user
  const coins = wallet?.toCrypto ?? []
  if (filter === 'isAsset') {
    return (wallet?.userAssetList ?? []).map(({ currency, fullName }) => ({
      code: currency,
      name: currency,
      fullName,
    }))
  }
  if (filter === 'buyAble') return coins.filter(({ code }) => payment?.target.includes(code))
  return coins.filter((coin) => coin[filter] === true)
}

/** Says whether it is known which coins the operation allows. For a guest there is nothing to know. */
export function offerLoader(
  filter: CoinFilter,
): Pick<Loader<unknown>, 'isKnown' | 'hasFailed' | 'load'> | undefined {
  const { wallet, payment } = Core.Launcher.user
  if (!wallet || !payment) return undefined
  const { toCrypto, balancesState, permissions } = wallet
  if (filter === 'isAsset' || !toCrypto.length) {
    return {
      isKnown: balancesState === 'loaded' && toCrypto.length > 0,
      hasFailed: balancesState === 'failed',
      load: () => wallet.update(true),
    }
  }
  return {
    buyAble: payment.supports,
    rechargeAble: permissions.recharge,
    withdrawAble: permissions.withdraw,
    transferAble: permissions.transfer,
  }[filter]
}

export const trendingCoins = (offered: OfferedCoin[]) =>
  trending.filter((coin) => offered.some(({ code }) => code === coin))

export function searchCoins(offered: OfferedCoin[], text: string) {
  const wanted = text.toUpperCase()
  return offered.filter(({ code, name }) => code.includes(wanted) || name?.toUpperCase().includes(wanted))
}

export const choiceOf = ({ code, name }: OfferedCoin): CoinChoice => ({
  coin: code,
  configName: nameOfPair(code.toUpperCase()) || name || '',
})

/** A trending coin has no name of its own, so its pair's name is used. */
export const trendingChoiceOf = (coin: string): CoinChoice => ({ coin, configName: nameOfPair(coin) })
