import { observer } from 'mobx-react-lite'
import { Store } from '@/core/Store'
import { DemoMarginProductPage, ProductPage } from './later'

/** The margin product's page, or that for simulated money. It changes under the user when demo mode ends. */
export const MarginPage = observer((props: object) =>
  Store.isDemo ? <DemoMarginProductPage {...props} /> : <ProductPage {...props} />,
)
