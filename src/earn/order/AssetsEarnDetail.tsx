import type { ScreenProps } from '@/navigation/route/routeNames'
import { OrderPage } from './OrderPage'
import { useAssetsEarnDetail } from './useAssetsEarnDetail'

/** A running order, as the holdings handed it over. */
export function AssetsEarnDetail({ route }: ScreenProps<'assetsEarnDetailPage'>) {
  const order = route.params?.order
  const { data, buttons } = useAssetsEarnDetail(order)
  return <OrderPage order={order} data={data} buttons={buttons} />
}
