export { NotYet as AddAddress } from '@/components/NotYet'
