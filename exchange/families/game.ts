/*
 * Checks the fields of the quiz paths and hands them to the binary desk, which holds the rounds,
 * bets and ticks. A product is named by commodity code and interval together, and productOf looks
 * up that pair before the desk is asked. Placing a bet also requires a signed-in user, and the
 * stake, direction and digits are checked before anything is placed.
 */
import type { Exchange } from '../Exchange'
import { type Fields, Refusal, take } from '../http'
import { pageOf } from '../ledger'
import type { Routes } from '../routes'
import { signedIn } from '../Users'

/** Rounds, bets and price ticks of the game. */
export const gameRoutes = ({ binary }: Exchange): Routes => {
  // Returns the code and the interval as a pair, to be spread as the leading arguments of desk
  // methods. The rows hold the interval as text, so it is compared as text and converted
  // afterwards.
  const productOf = ({ commodityCode, interval }: Fields) => {
    const found = binary.rows.find((row) => row.code === commodityCode && row.interval === interval)
    if (!found) throw new Refusal(`No such product: ${commodityCode}, ${interval} minutes`)
    return [found.code, Number(found.interval)] as const
  }
  return {
    'GET /api/quiz/commodity': ({ query }) => {
      take(query, [])
      return { data: binary.rows }
    },
    'GET /api/quiz/issue': ({ query }) =>
      binary.rounds(...productOf(take(query, ['commodityCode', 'interval']))),
    'GET /api/quiz/each-issue-betting': ({ query }) => {
      const fields = take(query, ['commodityCode', 'interval', 'page', 'rows'])
      return pageOf(binary.everybodysBets(...productOf(fields)), fields)
    },
    'GET /api/quiz/history': (call) => {
      const user = signedIn(call)
      const fields = take(call.query, ['type', 'rows'], ['commodityCode', 'interval', 'page'])
      // Without a commodity code the bets of all products are listed, and an interval sent alone
      // is ignored.
      const bets = fields.commodityCode ? binary.betsOf(user, ...productOf(fields)) : binary.betsOf(user)
      return pageOf(bets, fields)
    },
    'POST /api/quiz/open2.htm': (call) => {
      const user = signedIn(call)
      const fields = take(call.query, ['commodityCode', 'interval', 'type', 'volume', 'buy', 'mantissa'])
      const { volume, buy, mantissa, type } = fields
      // Splitting an empty string gives one empty entry; filtering it out makes an empty mantissa
      // mean no digits.
      const digits = mantissa.split(',').filter(Boolean)
      // Whole stakes from 1 to 500 pass; "1.5", "-3" and "501" do not.
      const isPlain = /^\d+$/.test(volume) && Number(volume) >= 1 && Number(volume) <= 500
      if (!isPlain) throw new Refusal(`Not a stake: ${volume}`)
      if (type !== '1' || !['true', 'false'].includes(buy)) throw new Refusal('Not a bet')
      // A set drops repeats, so "3,3" has size 1 against length 2 and is refused. "12" fails too,
      // as each entry must be a single digit.
      if (new Set(digits).size !== digits.length || !digits.every((digit) => /^\d$/.test(digit))) {
        throw new Refusal(`Not different digits: ${mantissa}`)
      }
      binary.place(user, ...productOf(fields), { amount: Number(volume), buy: buy === 'true', digits })
      return {}
    },
    'GET /mkpai/tickers': ({ query }) => {
      const { contract } = take(query, ['contract', 'type'])
      return { data: { list: binary.ticksOf(contract) } }
    },
  }
}
