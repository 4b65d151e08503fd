export { NotYet as FundPage } from '@/components/NotYet'
