import { assets, type Product } from '../../market/products'
import { random } from '../../random'

/** A product's price at each of the last seconds, the newest first: a walk back from its price now. */
export function pastPrices({ asset, priceDigit }: Product, price: number, seconds: number) {
  const chance = random(price)
  const step = 0.0005 * (assets[asset]!.volatility ?? 1)
  let earlier = price
  return Array.from({ length: seconds }, () => {
    earlier *= 1 + (chance() + chance() + chance() - 1.5) * step
    return Number(earlier.toFixed(priceDigit))
  })
}
