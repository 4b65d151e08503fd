export { NotYet as MarginHistory } from '@/components/NotYet'
