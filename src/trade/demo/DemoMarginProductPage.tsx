export { NotYet as DemoMarginProductPage } from '@/components/NotYet'
