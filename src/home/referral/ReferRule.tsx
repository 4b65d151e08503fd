export { NotYet as ReferRule } from '@/components/NotYet'
