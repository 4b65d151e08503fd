export { NotYet as RedeemCheck } from '@/components/NotYet'
