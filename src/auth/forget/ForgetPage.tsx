export { NotYet as ForgetPage } from '@/components/NotYet'
