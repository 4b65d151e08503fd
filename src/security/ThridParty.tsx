export { NotYet as ThridParty } from '@/components/NotYet'
