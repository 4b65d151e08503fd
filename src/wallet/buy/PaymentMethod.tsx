export { NotYet as PaymentMethod } from '@/components/NotYet'
