export { ProductSoFar as ProductPage } from '@/product/ProductSoFar'
