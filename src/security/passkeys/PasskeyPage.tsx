export { NotYet as PasskeyPage } from '@/components/NotYet'
