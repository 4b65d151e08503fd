export { NotYet as RewardHub } from '@/components/NotYet'
