export { NotYet as GottenCheckInBonusModal } from '@/components/NotYet'
