export { NotYet as Withdraw } from '@/components/NotYet'
