export { NotYet as Currency } from '@/components/NotYet'
