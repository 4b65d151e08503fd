export { NotYet as TwitterDetail } from '@/components/NotYet'
