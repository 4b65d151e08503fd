import i18next from 'i18next'
import { createElement } from 'react'
import { Icon } from '@/assets/Icon'
import { Core } from '@/core/Core'
import { sendMoney } from '@/core/net/sendMoney'
import { tellFailure } from '@/core/net/tellFailure'
import { appTheme } from '@/core/theme/appTheme'
import { acts, tellAct } from '@/core/toasts/tellAct'
import { toastWithIcon } from '@/core/toasts/toastWithIcon'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { accounts, type OtherKind } from './accounts'

type Transfer = { other: OtherKind; isToSpot: boolean; coin: string; amount: string }

const act = acts.transfer
/** The margin must stay for orders that were placed while the market was closed. */
const gapRisk = 8001

const isGapRisk = (failure: unknown): failure is { amount?: unknown } =>
  typeof failure === 'object' && !!failure && 'code' in failure && failure.code === gapRisk

const renderLeadingIcon = () =>
  createElement(Icon, { name: 'fa-light fa-triangle-exclamation', color: appTheme.colors.black, size: 20 })

function onRefused(failure: unknown) {
  if (!isGapRisk(failure)) return tellAct(act, failure)
  toastWithIcon(i18next.t('assets.transfer.preventGapRisk', { amount: failure.amount }), {
    renderLeadingIcon,
  })
}

/** Moves money between spot and another account, and reloads both. */
export async function sendTransfer({ other, isToSpot, coin, amount }: Transfer) {
  const account = accounts[other]
  const request = (isToSpot ? account.toSpot : account.fromSpot)?.(coin, amount)
  if (!request) return 'refused'
  const reload = () => {
    // Reloads the margin balance and the spot wallet, and restarts the wallet's own refresh.
    Core.Launcher.user.user?.keepUpdate()
    return account.reload?.()
  }
  const { status } = await sendMoney(() => request, { act, reload, onRefused })
  if (status !== 'done') return status
  const reloading = reload()?.catch(tellFailure)
  // Wait for earn, so that its reload error shows before the success. Other balances reload in the
  // background.
  if (other === TRANSFER_ACCOUNT_TYPE.FUNDING) await reloading
  return status
}
