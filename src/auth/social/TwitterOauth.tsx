export { NotYet as TwitterOauth } from '@/components/NotYet'
