import type { Loader } from '@/core/loading/Loader'

/** Whether an answer is on its way. After a failure, screens write "--" until it comes. */
export const isOnItsWay = (loader?: Pick<Loader<unknown>, 'isKnown' | 'hasFailed'>) =>
  !!loader && !loader.isKnown && !loader.hasFailed
