import type { Payment, PaymentMethod } from '@/account/Payment'

/** ChipPay sells USDT for yuan; Banxa sells everything else. */
export const isChippayPair = (coin: string, fiat: string) => coin === 'USDT' && fiat === 'CNY'

/**
 * The providers that sell a coin for a fiat currency, cheapest first. ChipPay's own price applies to all its
 * offers or only to the first.
 */
export async function fetchCurrencyConfig(
  payment: Payment,
  coin: string,
  fiat: string,
  chippayPriceFor: 'all' | 'first',
  isRepeat: boolean,
): Promise<PaymentMethod[]> {
  const rate = isChippayPair(coin, fiat) ? await payment.fetchChippayRate() : undefined
  const { data } = await payment.loadConfig(coin, fiat, !isRepeat)
  const methods = rate
    ? data
        .filter(({ serve }) => serve === 'OTC365')
        .map((method, index) =>
          chippayPriceFor === 'all' || !index ? { ...method, price: rate.buyPrice } : method,
        )
    : data
  return [...methods].sort((a, b) => a.price - b.price)
}
