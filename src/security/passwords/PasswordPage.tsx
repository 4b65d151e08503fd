export { NotYet as PasswordPage } from '@/components/NotYet'
