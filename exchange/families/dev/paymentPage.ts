import { frame } from './providerPages'

type Bill = { provider: string; money: number; srcCurrency: string; bought: number; currency: string }

/** Simulates a payment provider: it shows the bill, and pressing the button pays it. */
export const paymentPage = ({ provider, money, srcCurrency, bought, currency }: Bill) =>
  frame(
    `${provider} (stand-in)`,
    `<p>You pay <b>${money.toFixed(2)} ${srcCurrency}</b> and receive <b>${bought} ${currency}</b>.</p>
<form method="post"><button>Pay</button><button type="button" onclick="window.close()">Cancel</button></form>`,
  )

export const paidPage = frame('Paid', '<p>The coins are in your Yavro account. You can close this page.</p>')

export const noOrderPage = frame('No such order', '')
