import type { ScreenProps } from '@/navigation/route/routeNames'
import { ProductPage } from '@/product/ProductPage'
import { endDemo } from './endDemo'
import { inDemoMode } from './inDemoMode'

/** The margin page with simulated money. Its back arrow ends demo mode; the system's back action doesn't. */
export const DemoMarginProductPage = inDemoMode((props: ScreenProps<'productPage'>) => (
  <ProductPage {...props} onLeave={endDemo} />
))
