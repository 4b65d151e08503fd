export { NotYet as Refer } from '@/components/NotYet'
