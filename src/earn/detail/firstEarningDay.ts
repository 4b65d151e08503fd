import { dateAdd } from '@/core/time/dateHelpers'
import { EARN_DATE_FORMAT } from '../earnConstants'

/** When the interest on a subscription made now begins. */
export const firstEarningDay = () => dateAdd(Date.now(), 1, 'days', EARN_DATE_FORMAT)
