import type { TFunction } from 'i18next'
import { useTranslation } from 'react-i18next'
import { useLive } from '@/components/sight/useLive'
import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { cutPadded } from '@/core/numbers/cut'
import { numberWithCommas } from '@/core/numbers/format'
import type { Figure } from '@/core/numbers/math'

/** The user's account balances in USDT, each with its tab on the assets screen. Call it from an observer. */
export function useBalances() {
  const { t } = useTranslation()
  return useLive(() => balances(t))
}

function balances(t: TFunction) {
  const { user, perpetual, app } = Core.Launcher
  const { marginEnable, perpetualEnable } = RemoteConfig
  const digits = app.currency.obj.USDT?.scale ?? 0
  const account = (key: string, amount?: Figure | null, tab?: number) => ({
    label: t(`drawer.${key}`),
    amount: numberWithCommas(cutPadded(amount ?? '0', digits)),
    tab,
  })
  return [
    account('spot', user.wallet?.totalCoin, 0),
    ...(marginEnable ? [account('margin', user.user?.contractMoney, 1)] : []),
    ...(perpetualEnable ? [account('perpetual', perpetual.funds.accounts.USDT.availableBalance, 2)] : []),
    account('commission', user.agent?.balance),
  ]
}
