export { NotYet as RegisterPage } from '@/components/NotYet'
