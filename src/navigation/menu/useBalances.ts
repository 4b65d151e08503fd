import { useTranslation } from 'react-i18next'
import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { numberWithCommas, numRoundToStr } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'

/** The accounts of the user in USDT, each with its tab of the assets. Reads the stores, so its caller observes. */
export function useBalances() {
  const { t } = useTranslation()
  const { user, perpetual, app } = Core.Launcher
  const { marginEnable, perpetualEnable } = RemoteConfig
  const digits = app.currency.obj.USDT?.scale ?? 0
  const account = (key: string, amount?: Figure | null, tab?: number) => ({
    label: t(`drawer.${key}`),
    amount: numberWithCommas(numRoundToStr(amount ?? '0', '0', digits)),
    tab,
  })
  return [
    account('spot', user.wallet?.totalCoin, 0),
    ...(marginEnable ? [account('margin', user.user?.contractMoney, 1)] : []),
    ...(perpetualEnable
      ? [account('perpetual', perpetual.assets.fund.accounts.USDT.availableBalance, 2)]
      : []),
    account('commission', user.agent?.balance),
  ]
}
