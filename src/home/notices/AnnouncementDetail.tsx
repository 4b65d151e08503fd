export { NotYet as AnnouncementDetail } from '@/components/NotYet'
