export { NotYet as SpotHistory } from '@/components/NotYet'
