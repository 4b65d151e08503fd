/*
 * Collects the balances for the user drawer from the launcher's stores and formats them as
 * labelled rows. `useLive` runs the collecting function, and the remote configuration decides
 * whether margin and perpetual appear.
 */
import type { TFunction } from 'i18next'
import { useTranslation } from 'react-i18next'
import { useLive } from '@/components/sight/useLive'
import { Core } from '@/core/Core'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { figure } from '@/core/numbers/figure'
import type { Figure } from '@/core/numbers/math'

/** The user's account balances in USDT, each with its tab on the assets screen. Call it from an observer. */
export function useBalances() {
  const { t } = useTranslation()
  return useLive(() => balances(t))
}

function balances(t: TFunction) {
  const { user, perpetual, app } = Core.Launcher
  const { marginEnable, perpetualEnable } = RemoteConfig
  const digits = app.currency.obj.USDT?.scale
  const account = (key: string, amount?: Figure | null, tab?: number) => ({
    label: t(`drawer.${key}`),
    amount: figure(amount, { digits }),
    tab,
  })
  const { wallet } = user
  // The accounts are read only once the funds are there; until then the amount stays undefined and
  // isn't passed as 0.
  const futures = perpetual.hasFunds ? perpetual.funds.accounts.USDT : undefined
  // The tab numbers are fixed and don't follow the position in the list: with margin off,
  // perpetual is the second row but still opens tab 2.
  return [
    account('spot', wallet?.isTotalKnown ? wallet.totalCoin : undefined, 0),
    ...(marginEnable ? [account('margin', user.user?.contractMoney, 1)] : []),
    ...(perpetualEnable ? [account('perpetual', futures?.availableBalance, 2)] : []),
    account('commission', user.agent?.commission.value),
  ]
}
