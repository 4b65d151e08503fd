/*
 * Draws the route's order through OrderPage, with the rows and the one button that
 * useAssetsEarnRedeemCheck makes for it.
 */
import type { ScreenProps } from '@/navigation/route/routeNames'
import { OrderPage } from './OrderPage'
import { useAssetsEarnRedeemCheck } from './useAssetsEarnRedeemCheck'

/** Asks once more before an order is redeemed. */
export function RedeemCheck({ route }: ScreenProps<'assetsEarnRedeemCheckPage'>) {
  const order = route.params?.order
  const { data, buttons } = useAssetsEarnRedeemCheck(order)
  return <OrderPage order={order} data={data} buttons={buttons} />
}
