export { NotYet as AlertPage } from '@/components/NotYet'
