export { NotYet as AddReferralPage } from '@/components/NotYet'
