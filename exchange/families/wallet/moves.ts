/*
 * Moves a user's money and records it in the ledger: withdrawals to a chain, sends to another
 * user, and transfers between the user's own spot and margin. Withdrawals and sends keep one
 * order: read the form with its proof, check it, call `users.confirm`, change the balances, then
 * note the movements. A refusal by the checks here therefore leaves balances and histories as they
 * were. Two further routes give the sending limits and the deposit addresses.
 */
import { randomBytes } from 'node:crypto'
import BigNumber from 'bignumber.js'
import type { Exchange } from '../../Exchange'
import { type Fields, Refusal, take } from '../../http'
import { MONEY_IN, MONEY_OUT, note } from '../../ledger'
import { chainsOf } from '../../market/coins'
import type { Call, Routes } from '../../routes'
import { signedIn } from '../../Users'
import { chainAddress, fitsChain } from './chainAddress'

const byCode = ['withdrawPwd', 'verifyCode', 'account']
const byPasskey = ['credentialId', 'credentialSignature']
/** `bizType` of movements between spot and margin. */
const marginTransfer = 45
/**
 * Limits for sends between users, counted in the coin itself. A coin without an entry cannot be
 * sent; withdrawals take their limits from the chain instead.
 */
const sendLimits: Record<string, { withdrawMin: number; withdrawMax: number }> = {
  USDT: { withdrawMin: 1, withdrawMax: 50000 },
  BTC: { withdrawMin: 0.0001, withdrawMax: 1 },
  ETH: { withdrawMin: 0.001, withdrawMax: 20 },
}

/**
 * Taken from the limits, so the coins offered for transfer are the ones `limitsOf` accepts.
 */
export const transferCodes = Object.keys(sendLimits)

function limitsOf(currency: string) {
  const limits = sendLimits[currency]
  if (!limits) throw new Refusal('This coin cannot be sent')
  return limits
}

const amountOf = (text: string) => {
  // The pattern admits digits and at most one dot, so '-5' and '1e3' are refused. It also lets ''
  // and '.' through, but these become 0 and NaN and fail the second test.
  if (!/^\d*\.?\d*$/.test(text) || !(Number(text) > 0)) throw new Refusal('Invalid amount')
  return Number(text)
}

/** Reads the fields of an operation that needs proof. They must be in the body, which is not logged. */
function proven(call: Call, needed: string[], optional: string[]): Fields {
  if (call.kind !== 'form') throw new Refusal('Fields must come as form')
  // The presence of `credentialId` selects the passkey fields. `take` then refuses fields of the
  // other proof as unknown, so the two cannot be mixed.
  const proof = 'credentialId' in call.form ? byPasskey : byCode
  return take(call.form, ['type', ...needed, ...proof], [...optional, 'googleCode'])
}

export const moveRoutes = ({ users }: Exchange): Routes => {
  // Both directions share this code; only the accounts and the two movement types swap.
  const betweenOwn = (call: Call, isToMargin: boolean) => {
    const user = signedIn(call)
    const money = amountOf(take(call.query, ['money']).money)
    const [from, to] = isToMargin ? [user.spot, user.margin] : [user.margin, user.spot]
    // Taking comes before adding, so if it throws, nothing has been credited or noted.
    from.take('USDT', money)
    to.add('USDT', money)
    const movement = { currency: 'USDT', money, explain: 'Account Transfer', bizType: marginTransfer }
    // One transfer is noted twice, from each account's view: 100 moved to margin is money out in
    // `ownSpot` and money in in `ownMargin`. The daily profit counts the `ownMargin` side.
    note(user, ['ownSpot'], { ...movement, type: isToMargin ? MONEY_OUT : MONEY_IN })
    note(user, ['ownMargin'], { ...movement, type: isToMargin ? MONEY_IN : MONEY_OUT })
    return {}
  }

  return {
    'POST /api/pay/withdraw/create': (call) => {
      const user = signedIn(call)
      const fields = proven(call, ['currency', 'money', 'chain', 'address'], ['addressTag', 'remark'])
      const { currency = '', address = '', addressTag, remark = '' } = fields
      // The chain is looked up among those of the chosen coin, so a chain that exists only for
      // other coins is refused too.
      const chain = chainsOf(currency).find(({ mainnet }) => mainnet === fields.chain)
      if (!chain) throw new Refusal('Unknown chain')
      if (!fitsChain(address, chain.mainnet)) throw new Refusal('Invalid address')
      // A tag must be present exactly when the chain uses one; an empty tag counts as absent.
      if (chain.withdrawTag && !addressTag) throw new Refusal('This chain needs a tag')
      if (!chain.withdrawTag && addressTag) throw new Refusal('This chain takes no tag')
      const money = amountOf(fields.money ?? '')
      if (money < chain.withdrawMin || money > chain.withdrawMax) throw new Refusal('Amount out of range')
      // Confirmation comes after the checks above, so a request with a bad address or amount never
      // gets this far, and before the balance changes.
      users.confirm(user, 'CREATE_WITHDRAW', fields)
      // The full amount leaves the balance. With 100 withdrawn and a fee of 1, spot loses 100 and
      // the movement shows 99 received.
      user.spot.take(currency, money)
      note(user, ['withdraw'], {
        type: MONEY_OUT,
        currency,
        money,
        explain: 'Withdrawal',
        chain: chain.chainShow,
        txid: randomBytes(32).toString('hex'),
        bankCard: address,
        addressTag,
        // The fee comes out of the amount.
        fee: chain.withdrawFee,
        received: new BigNumber(money).minus(chain.withdrawFee).toNumber(),
        userRemark: remark,
      })
      return {}
    },

    'POST /api/user/auth/transfer': (call) => {
      const user = signedIn(call)
      const fields = proven(call, ['currency', 'money', 'subName'], ['remark'])
      const { currency = '', subName = '', remark = '' } = fields
      const receiver = users.nicknamed(subName)
      // Sending to oneself gets the same answer as an unknown nickname.
      if (!receiver || receiver === user) throw new Refusal('This user does not exist')
      // This also refuses a coin that cannot be sent, before the amount is read.
      const { withdrawMin, withdrawMax } = limitsOf(currency)
      const money = amountOf(fields.money ?? '')
      if (money < withdrawMin || money > withdrawMax) throw new Refusal('Amount out of range')
      users.confirm(user, 'CREATE_TRANSFER', fields)
      user.spot.take(currency, money)
      receiver.spot.add(currency, money)
      // Both sides share these details, so the receiver's movement also has the receiver's
      // nickname as `address`; the sender is named in `explain`.
      const movement = { currency, money, address: subName, userRemark: remark }
      note(user, ['users'], { ...movement, type: MONEY_OUT, explain: `To ${subName}` })
      note(receiver, ['users'], { ...movement, type: MONEY_IN, explain: `From ${user.nickname}` })
      return {}
    },

    'GET /api/pay/withdraw/limit': (call) => {
      signedIn(call)
      const { type, currency } = take(call.query, ['type', 'currency'])
      if (type !== 'transfer') throw new Refusal('Unknown type')
      return limitsOf(currency)
    },
    'GET /api/contractAsset/transfer/in': (call) => betweenOwn(call, true),
    'GET /api/contractAsset/transfer/out': (call) => betweenOwn(call, false),

    'GET /api/pay/recharge/getAddressFromCoinsDo': (call) => {
      const { currency, chain } = take(call.query, ['currency', 'chain', 'snapshotContentContainer'])
      if (!chainsOf(currency).some(({ mainnet }) => mainnet === chain)) throw new Refusal('Unknown chain')
      return { data: { address: chainAddress(signedIn(call).id, chain) } }
    },
  }
}
