export { NotYet as ReferDashboard } from '@/components/NotYet'
