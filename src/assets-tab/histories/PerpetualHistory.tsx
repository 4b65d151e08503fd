export { NotYet as PerpetualHistory } from '@/components/NotYet'
