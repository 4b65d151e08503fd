export { NotYet as EarnAgreement } from '@/components/NotYet'
