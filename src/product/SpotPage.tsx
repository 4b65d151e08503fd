export { ProductSoFar as SpotPage } from '@/product/ProductSoFar'
