import { Core } from '@/core/Core'
import { useQuoteRows } from '../useQuoteRows'

/** The open orders as a list shows them, with their pairs' quotes. */
export function useOrder() {
  const { order } = Core.Launcher.spot
  const { data, isLoaded, hasFailed } = order
  useQuoteRows('spot_order')
  return { list: data, isLoaded, hasFailed, refresh: () => order.load() }
}
