export { NotYet as Send } from '@/components/NotYet'
