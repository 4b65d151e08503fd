export { NotYet as AssetsTab } from '@/components/NotYet'
