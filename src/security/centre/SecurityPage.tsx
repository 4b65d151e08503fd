export { NotYet as SecurityPage } from '@/components/NotYet'
