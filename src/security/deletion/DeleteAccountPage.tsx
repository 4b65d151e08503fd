export { NotYet as DeleteAccountPage } from '@/components/NotYet'
