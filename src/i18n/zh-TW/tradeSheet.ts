/*
 * Joins the order sheet's shared button and options labels with the spot, margin and contract
 * sections, which come from modules of their own and keep their names as keys.
 */
import { contract } from './tradeSheet.contract'
import { margin } from './tradeSheet.margin'
import { spot } from './tradeSheet.spot'

export const tradeSheet = {
  btn: {
    up: 'Up',
    down: 'Down',
    buy: 'Buy',
    sell: 'Sell',
    position: 'Position',
    order: 'Order',
    confirm: ' & Confirm',
  },
  spot,
  margin,
  contract,
  options: {
    amount: 'amount',
    rate: 'Rate',
    total: 'Approx.Total',
    digits: 'Mantissa digits',
    all: 'All',
    odd: 'Odd',
    even: 'Even',
    price: 'Price',
    typeRA: 'Type*Rate*Amount',
    lastNo: 'Last No.',
    profitLost: 'Profit/Loss',
  },
}
