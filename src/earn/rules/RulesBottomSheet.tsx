export { NotYet as RulesBottomSheet } from '@/components/NotYet'
