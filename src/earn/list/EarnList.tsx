export { NotYet as EarnList } from '@/components/NotYet'
