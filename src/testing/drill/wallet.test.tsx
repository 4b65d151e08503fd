/*
 * Drills the acts that move a user's money: withdrawing, sending, transfers between accounts,
 * purchases, an earn subscription and redemption, and the check-in reward. The rows share one
 * signed-in app, so their `prepare` functions set up or reset whatever state an act depends on
 * before `open` shows the page. Builder functions derive the variants: withdrawal and sending each
 * run by passkey and by code, and transfers and purchases come from their arguments. `booked`
 * reads the exchange and `known` the app's copy of the same figure.
 */
import { checkInTask } from '@exchange/desks/promotions/tasks'
import { unpaidOrders } from '@exchange/families/payment'
import { forgetCheckIn } from '@exchange/families/user/rewards'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Biometrics } from '@/auth/Biometrics'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { apiPaths } from '@/core/net/apiPaths'
import { EarnDetail } from '@/earn/detail/EarnDetail'
import { RedeemCheck } from '@/earn/order/RedeemCheck'
import { RewardHub } from '@/home/rewards/RewardHub'
import { openBrowser } from '@/platform/browser'
import { Buy } from '@/wallet/buy/Buy'
import { Send } from '@/wallet/send/Send'
import { Transfer } from '@/wallet/transfer/Transfer'
import { Withdraw } from '@/wallet/withdraw/Withdraw'
import { emulateSensor, givePasskey } from '../emulateSensor'
import { pick, shows, type } from '../formActs'
import type { OpenApp } from '../openApp'
import { routeProps } from '../renderScreen'
import { sendCode } from '../sendCode'
import type { Act } from './Act'
import { drill } from './drill'
import { press, settle, show } from './stage'

// Jest lifts this above the imports, so the pages get the mock too. The purchase rows read its
// recorded calls.
jest.mock('@/platform/browser', () => ({ openBrowser: jest.fn(async () => {}) }))

const { wallet, user: userPaths, agent, perpetual, payment, earn } = apiPaths
const coin = 'USDT'

const spotMoney = ({ user }: OpenApp) => user.spot.free(coin)

const withdrawal = {
  name: 'a withdrawal',
  request: wallet.withdraw,
  button: 'Withdraw',
  async open() {
    await show('withdrawPage', <Withdraw {...routeProps('withdrawPage', { coin })} />)
    type('Address', 'Taddress')
    type('Amount', '50')
  },
  booked: spotMoney,
  change: 50,
  success: 'Action completed successfully',
  amount: 'Amount',
}

const sending = {
  ...withdrawal,
  name: 'sending to a user',
  request: wallet.transfer,
  button: 'Send',
  async open({ exchange: { users } }: OpenApp) {
    // The first user is the trader, so the receiver is the second, created only if there is none
    // yet. The nickname is what the form is given below.
    Object.assign(users.all[1] ?? users.create('x'), { nickname: 'Ana' })
    await show('sendPage', <Send {...routeProps('sendPage', { coin })} />)
    type('Receiving Account', 'Ana')
    type('Amount', '50')
  },
}

/**
 * Keeps the row's form and button, and only makes sure that a passkey is ready to confirm the act.
 */
const byPasskey = (row: Act): Act => ({
  ...row,
  name: `${row.name} by passkey`,
  async prepare({ user, secrets }) {
    // Only for a user without a passkey: another `emulateSensor` would start with no key, and the
    // passkey stored earlier could no longer sign.
    if (!user.passkeys.length) {
      emulateSensor()
      await givePasskey(user, secrets)
    }
    await Biometrics.syncPasskeyList()
    // The `byCode` rows turn this off in the same store, so it has to be turned on again.
    Biometrics.setIsPasskeyAvailable(true)
    // Failures counted in earlier runs would otherwise carry over into this one.
    for (const counter of ['errorCount_withdraw', 'errorCount_transfer'] as const)
      Biometrics.setErrorCount(counter, 0)
  },
})

/**
 * Moves the press of the page's own button into `open`, together with the filling of the
 * verification sheet. What remains as the row's button is the sheet's `Confirm`.
 */
const byCode = (row: typeof withdrawal | typeof sending): Act => ({
  ...row,
  name: `${row.name} by code`,
  button: 'Confirm',
  withdrawsConfirm: true,
  prepare() {
    // A sheet left from an earlier run must not keep its state.
    VerificationStore.hideAndReset()
    Biometrics.setIsPasskeyAvailable(false)
  },
  async open(app) {
    await row.open(app)
    await press(row.button)
    await settle()
    await press('Get code')
    await act(() => sendCode(app.exchange))
    // Read only after `sendCode` has submitted the picture captcha, because the code waits for
    // that.
    const code = app.exchange.users.codes.last(app.user.email)
    fireEvent.changeText(screen.getByPlaceholderText(/verification code$/), code)
    fireEvent.changeText(screen.getByPlaceholderText(/fund password$/), 'Fund-2026')
  },
})

const earnMoney = {
  booked: ({ exchange, user }: OpenApp) => exchange.earn.accountOf(user).free(coin),
  known: ({ session }: OpenApp) => session.earn?.indexedUserEarnAsset[coin]?.money,
}

const perpetualMoney = {
  booked: ({ user }: OpenApp) => user.perpetual.free(coin),
  known: ({ launcher }: OpenApp) => launcher.perpetual.funds.accounts.USDT.canWithdrawAmount,
}

/**
 * `change` is a size without a sign. With the default `spotMoney`, a transfer to an account takes
 * 10 from the spot balance and one from it adds 10, and both rows say 10. `figures` is spread
 * after the default `booked`, so that it can replace it with the other account's balance.
 */
function transfer(
  direction: 'to' | 'from',
  account: string,
  request: string,
  figures?: Pick<Act, 'booked' | 'known'>,
): Act {
  return {
    name: `a transfer ${direction} the ${account}`,
    request,
    button: 'Confirm Transfer',
    async open() {
      await show('transferPage', <Transfer {...routeProps('transferPage')} />)
      if (direction === 'from') await press('Swap accounts')
      // The picker's name begins with its side, so the pattern fits whichever account it shows
      // after the comma.
      pick(direction === 'to' ? /^To, / : /^From, /, account)
      await settle()
      fireEvent.changeText(screen.getByPlaceholderText('0'), '10')
    },
    booked: spotMoney,
    ...figures,
    change: 10,
    success: () => shows('Transfer completed'),
    amount: 'Amount',
  }
}

const purchase = (fait: string, request: string): Act => ({
  name: `a purchase with ${fait}`,
  request,
  button: 'Buy USDT',
  open: () => show('buyPage', <Buy {...routeProps('buyPage', { coin, fait })} />),
  booked: ({ user }) => unpaidOrders(user).length,
  change: 1,
  // The purchase goes on in the browser, so an opened page is the sign of success, not a text.
  success: () => jest.mocked(openBrowser).mock.calls.length > 0,
})

const flexible = '1'

drill([
  ...[withdrawal, sending].flatMap((row) => [byPasskey(row), byCode(row)]),
  transfer('to', 'Margin Account', wallet.transferFromSpotToContract),
  transfer('from', 'Margin Account', wallet.transferFromContractToSpot),
  transfer('to', 'Perpetual Account', perpetual.walletTrans, perpetualMoney),
  transfer('from', 'Perpetual Account', perpetual.walletTrans, perpetualMoney),
  transfer('to', 'Earn Account', userPaths.earnAssetTransferIn, earnMoney),
  transfer('from', 'Earn Account', userPaths.earnAssetTransferOut, earnMoney),
  transfer('from', 'Commission Account', agent.withdrawCommission),
  purchase('USD', payment.banxa),
  purchase('CNY', payment.otc365Payment),
  {
    name: 'a subscription',
    request: earn.product.purchase,
    button: 'Subscribe',
    // The subscription is paid from the earn account, so the 100 it costs is moved there first.
    prepare: ({ exchange, user }) => exchange.earn.transfer(user, coin, '100', true),
    async open({ exchange }) {
      const product = exchange.earn.product(flexible)
      await show('earnDetail', <EarnDetail {...routeProps('earnDetail', { product })} />)
      type('Amount', '100')
      fireEvent.press(screen.getByRole('checkbox'))
    },
    ...earnMoney,
    change: 100,
    success: 'Purchase successful',
    amount: 'Amount',
  },
  {
    name: 'a redemption',
    request: earn.order.redeem,
    async prepare({ exchange, user, session }) {
      exchange.earn.transfer(user, coin, '100', true)
      exchange.earn.purchase(user, flexible, '100')
      // The purchase above was made directly at the exchange. Without this update the app's list
      // could lack the order that `open` takes from it.
      await session.earn?.updateData()
    },
    open({ session }) {
      const route = 'assetsEarnRedeemCheckPage'
      return show(
        route,
        <RedeemCheck {...routeProps(route, { order: session.earn?.earnOrderCurrentList[0] })} />,
      )
    },
    booked: ({ exchange, user }) => exchange.earn.running(user).length,
    known: ({ session }) => session.earn?.earnOrderCurrentList.length,
    change: 1,
    success: 'Redeem successful',
  },
  {
    name: 'a check-in',
    request: userPaths.checkIn,
    button: 'Check In',
    // Lets the same user check in again, however often the row runs.
    prepare: ({ user }) => forgetCheckIn(user),
    open: () => show('eventPage', <RewardHub />),
    booked: ({ user }) => user.bonus,
    known: ({ session }) => session.user?.contractLucky,
    change: checkInTask.prizeValue,
    success: () => shows('Checked in'),
  },
])
