import { observer } from 'mobx-react-lite'
import { Store } from '@/core/Store'
import { ProductPage } from '@/product/ProductPage'
import { DemoMarginProductPage } from '@/trade/demo/DemoMarginProductPage'
import type { ScreenProps } from './route/routeNames'

/** The live or the demo margin page. It switches in place when demo mode ends. */
export const MarginPage = observer((props: ScreenProps<'productPage'>) =>
  Store.isDemo ? <DemoMarginProductPage {...props} /> : <ProductPage {...props} />,
)
