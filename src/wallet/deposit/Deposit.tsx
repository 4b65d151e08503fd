export { NotYet as Deposit } from '@/components/NotYet'
