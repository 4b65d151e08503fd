import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { Store } from '@/core/Store'
import { DemoMarginProductPage } from './later'
import { ProductSoFar } from './ProductSoFar'

/** The margin product's page, or that for simulated money. It changes under the user when demo mode ends. */
export const MarginPage = observer((props: ComponentProps<typeof ProductSoFar>) =>
  Store.isDemo ? <DemoMarginProductPage /> : <ProductSoFar {...props} />,
)
