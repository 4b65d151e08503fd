export { NotYet as AddressBook } from '@/components/NotYet'
