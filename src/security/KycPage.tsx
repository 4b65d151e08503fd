export { NotYet as KycPage } from '@/components/NotYet'
