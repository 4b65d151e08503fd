export { NotYet as EmailPage } from '@/components/NotYet'
