import { Core } from '@/core/Core'
import type { Figure } from '@/core/numbers/math'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { navigator } from '@/navigation/route/navigator'
import { coinOf } from '../coinOf'

const { SPOT, MARGIN, COMMISSION, PERPETUAL, FUNDING } = TRANSFER_ACCOUNT_TYPE

export type AccountKind = (typeof TRANSFER_ACCOUNT_TYPE)[keyof typeof TRANSFER_ACCOUNT_TYPE]
/** One side of a transfer is always the spot account; this is the other. */
export type OtherKind = Exclude<AccountKind, typeof SPOT>

type Account = {
  /** Undefined while it is unknown. */
  available(coin: string): Figure
  openHistory(): void
}
type Move = (coin: string, amount: string) => Promise<unknown> | undefined
type OtherAccount = Account & {
  fromSpot?: Move
  toSpot: Move
  /** Loads its balance, where that does not come with the user's record. Only the earn account's rejects. */
  reload?(): Promise<unknown> | undefined
}

const stores = () => Core.Launcher.user
const transferTab = 4
const openSpotHistory = () => navigator.navigate('spotHistoryNew', { type: transferTab })

/** Each account's available balance and its transfers in and out. Margin and perpetual always move USDT. */
export const accounts: Record<typeof SPOT, Account> & Record<OtherKind, OtherAccount> = {
  [SPOT]: { available: (coin) => coinOf(coin)?.money, openHistory: openSpotHistory },
  [MARGIN]: {
    available: () =>
      stores().user?.contractMoney === undefined ? undefined : stores().wallet?.getContractTransferAmount(),
    fromSpot: (_, amount) => stores().wallet?.transferFromSpotToContract(amount),
    toSpot: (_, amount) => stores().wallet?.transferFromContractToSpot(amount),
    openHistory: () => navigator.navigate('marginHistoryNew'),
  },
  [COMMISSION]: {
    available: () => stores().agent?.commission.value,
    toSpot: (currency, amount) => stores().agent?.withdrawCommission({ currency, amount }),
    reload: () => stores().agent?.getAssets(),
    openHistory: openSpotHistory,
  },
  [PERPETUAL]: {
    available() {
      const { hasFunds, funds } = Core.Launcher.perpetual
      return hasFunds ? funds.accounts.USDT.canWithdrawAmount : undefined
    },
    fromSpot: (_, amount) => Core.Launcher.perpetual.transferFromSpotToPerp(amount),
    toSpot: (_, amount) => Core.Launcher.perpetual.transferFromPerpToSpot(amount),
    reload: () => Core.Launcher.perpetual.updateAssets(),
    openHistory: () => navigator.navigate('perpetualHistoryNew'),
  },
  [FUNDING]: {
    available: (coin) => stores().earn?.available(coin),
    fromSpot: (coin, amount) => stores().earn?.earnAssetTransferIn(coin, amount),
    toSpot: (coin, amount) => stores().earn?.earnAssetTransferOut(coin, amount),
    reload: () => stores().earn?.updateUserEarnAssetList(),
    openHistory: () => navigator.navigate('assetsEarnHistoryPage'),
  },
}

/** The accounts from which money can be moved to spot, and those to which it can be moved from there. */
export const sources = Object.keys(accounts)
  .map((kind) => Number(kind) as AccountKind)
  .filter((kind) => kind !== SPOT)
export const destinations = sources.filter((kind) => accounts[kind].fromSpot)
