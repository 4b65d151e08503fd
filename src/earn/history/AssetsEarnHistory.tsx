export { NotYet as AssetsEarnHistory } from '@/components/NotYet'
