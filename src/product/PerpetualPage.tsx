export { ProductSoFar as PerpetualPage } from '@/product/ProductSoFar'
