export { NotYet as NewDetail } from '@/components/NotYet'
