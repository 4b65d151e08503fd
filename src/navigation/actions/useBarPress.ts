import { endDemo } from '@/trade/demo/endDemo'
import { useTradeMode } from '@/trade/shared/TradeMode'

/** Spot, perpetual and Flarion pages stay live in demo mode, so a press on their bars ends that mode first. */
export function useBarPress(onPress: () => void) {
  const { isDemo } = useTradeMode()
  return () => {
    if (!isDemo) endDemo()
    onPress()
  }
}
