/*
 * Builds the four requests that move coins out of the account, two for a withdrawal and two for a
 * transfer to another user. Both variants of a pair post to the same path with the same `type`;
 * they differ in the proof, which is a code plus the digest of the fund password, or a
 * credential's signature. The fields are picked by name from the input, so an extra property on it
 * does not reach the exchange.
 */
import { Core } from '@/core/Core'
import * as is from '@/core/net/answers'
import { apiPaths } from '@/core/net/apiPaths'
import type { Fields } from '@/core/net/encoding'
import type { ConnectOptions, Req } from '@/core/net/Req'
import { md5 } from '@/platform/md5'
import { type Codes, ComplexReq, type Signature } from '../ComplexReq'

const { wallet } = apiPaths

type Coins = { currency: string; money: number | string; remark?: string }
/** To an address; `chain` is the chain's `mainnet`. */
export type Withdrawal = Coins & { chain: string | undefined; address: string; addressTag?: string }
/** To another user of the exchange, named by `subName`. */
export type Send = Coins & { subName: string }

type Proof = Codes & { withdrawPwd?: string }

/** Only the digest of the fund password is sent. Throws without a password, so that no request goes out. */
function fundPassword({ withdrawPwd }: Proof) {
  // An empty string counts as missing too. The callers are async, so the throw reaches them as a
  // rejected promise and `post` is not reached.
  if (!withdrawPwd) throw new Error('No fund password')
  return md5(withdrawPwd)
}

/** Where the code went. */
const codeAccount = ({ type }: Codes) => Core.Launcher.user.user?.accountOn(type)

/**
 * The requests that withdraw or send coins, each with a code and the fund password or with a passkey's
 * signature.
 */
export function outgoingCoins(req: Req) {
  // `answer` comes after the spread, so the options of a single request cannot replace how the
  // reply is read.
  const post = (url: string, data: Fields, options: Partial<ConnectOptions>) =>
    req.connect({ type: 'POST', url, data, ...options, answer: is.reply })

  return {
    withdrawCoin: new ComplexReq<Withdrawal & Proof>({
      type: 'CREATE_WITHDRAW',
      request: async (input) => {
        const { currency, money, chain, address, addressTag, remark, googleCode, verifyCode } = input
        // From here on `withdrawPwd` is the digest; the plain password stays in `input` and is not
        // copied into the data. `account` is undefined when no user is signed in.
        const [withdrawPwd, account] = [fundPassword(input), codeAccount(input)]
        const target = { currency, money, withdrawPwd, chain, address, addressTag, remark }
        const data = { ...target, googleCode, verifyCode, account, type: 'CREATE_WITHDRAW' }
        return post(wallet.withdraw, data, { password: true, animate: true })
      },
    }),

    withdrawCoin_passkey: new ComplexReq<Withdrawal & Signature>({
      type: 'CREATE_WITHDRAW',
      request: async (input) => {
        const { currency, money, chain, address, addressTag, remark, credentialId, credentialSignature } =
          input
        const target = { currency, money, chain, address, addressTag, remark }
        // The signature stands in for both codes, the fund password and the account that received
        // the code, so none of them is sent here.
        const data = { ...target, credentialId, credentialSignature, type: 'CREATE_WITHDRAW' }
        return post(wallet.withdraw, data, { usePasskey: true, animate: true })
      },
    }),

    transferCoin: new ComplexReq<Send & Proof>({
      type: 'CREATE_TRANSFER',
      request: async (input) => {
        const { currency, googleCode, money, remark, subName, verifyCode } = input
        const [withdrawPwd, account] = [fundPassword(input), codeAccount(input)]
        const proof = { verifyCode, withdrawPwd, account }
        const data = { type: 'CREATE_TRANSFER', currency, googleCode, money, remark, subName, ...proof }
        // Unlike the withdrawals, neither transfer asks for `animate`.
        return post(wallet.transfer, data, { password: true })
      },
    }),

    transferCoin_passkey: new ComplexReq<Send & Signature>({
      type: 'CREATE_TRANSFER',
      request: async ({ currency, money, remark, subName, credentialId, credentialSignature }) => {
        const proof = { credentialId, credentialSignature }
        const data = { type: 'CREATE_TRANSFER', currency, money, remark, subName, ...proof }
        return post(wallet.transfer, data, { usePasskey: true })
      },
    }),
  }
}
