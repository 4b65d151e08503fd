export { NotYet as Transfer } from '@/components/NotYet'
