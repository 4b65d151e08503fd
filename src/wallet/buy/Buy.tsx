export { NotYet as Buy } from '@/components/NotYet'
