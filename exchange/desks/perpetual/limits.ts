import BigNumber from 'bignumber.js'
import { Refusal } from '../../http'
import type { Account } from './Account'
import { type Contract, LONG, type Side } from './Contract'

type OrderRequest = { side: Side; price?: BigNumber }

const cutTo = (step: BigNumber, value: BigNumber) => value.div(step).dp(0, BigNumber.ROUND_DOWN).times(step)

/** The allowed price range for an order of this side, around a reference price. */
export function priceBand(contract: Contract, side: Side, around: BigNumber) {
  const [below, above] = contract.bands[side]
  return {
    min: cutTo(contract.step, around.times(new BigNumber(1).minus(below))),
    max: cutTo(contract.step, around.times(new BigNumber(1).plus(above))),
  }
}

export function checkPrice(contract: Contract, side: Side, price: BigNumber, around: BigNumber) {
  const { min, max } = priceBand(contract, side, around)
  if (!price.mod(contract.step).isZero()) throw new Refusal('The price does not fit the price step')
  if (price.lt(min) || price.gt(max)) throw new Refusal(`The price must be from ${min} to ${max}`)
}

export function checkVolume({ smallestOrder, largestOrder }: Contract, volume: BigNumber) {
  if (!volume.isInteger() || volume.lt(smallestOrder) || volume.gt(largestOrder)) {
    throw new Refusal(`An order must have from ${smallestOrder} to ${largestOrder} contracts`)
  }
}

/** The most contracts the account may open, given the contract's limits, its funds and its leverage tier. */
export function maxContracts(account: Account, contract: Contract, { side, price }: OrderRequest) {
  const { leverage } = account.setting(contract)
  const at = price ?? contract.last
  const unit = at.times(contract.factor)
  const held = account.holdings.find((holding) => holding.contract === contract)?.size ?? 0
  const { position, order } = account.notionalOf(contract)

  // An order away from the mark price starts with a loss, calculated on the full buying power.
  const { mark, last, takerFee } = contract
  const power = account.unused.times(leverage)
  const distance = side === LONG ? mark.minus(at).div(at) : BigNumber.min(at, last).minus(mark).div(mark)
  const money = account.free.plus(BigNumber.min(0, power.times(distance)))
  const afterFees = money.times(1 - 2 * leverage * takerFee)
  const most = BigNumber.min(
    contract.largestOrder,
    new BigNumber(contract.largestPosition).minus(held),
    afterFees.times(leverage).div(unit),
    new BigNumber(contract.tierOf(leverage).maxVolume).minus(position).minus(order).div(unit),
  )
  return account.unused.gt(0) ? BigNumber.max(0, most).dp(0, BigNumber.ROUND_DOWN) : new BigNumber(0)
}
