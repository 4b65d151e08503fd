export { NotYet as PhonePage } from '@/components/NotYet'
