export { NotYet as NavPage } from '@/components/NotYet'
