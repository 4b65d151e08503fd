export { NotYet as AnnouncementPage } from '@/components/NotYet'
