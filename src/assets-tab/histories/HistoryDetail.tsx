export { NotYet as HistoryDetail } from '@/components/NotYet'
