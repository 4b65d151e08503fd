export { NotYet as AssetsEarnDetail } from '@/components/NotYet'
