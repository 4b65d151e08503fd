export { NotYet as EarnDetail } from '@/components/NotYet'
