export { ProductSoFar as OptionsPage } from '@/product/ProductSoFar'
