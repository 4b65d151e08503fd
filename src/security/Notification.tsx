export { NotYet as Notification } from '@/components/NotYet'
