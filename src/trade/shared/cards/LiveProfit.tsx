import { observer } from 'mobx-react-lite'
import type { ComponentProps } from 'react'
import { useLive } from '@/components/sight/useLive'
import { Profit } from './Profit'

/** A profit that follows the prices without re-rendering its card. */
export const LiveProfit = observer(({ read }: { read: () => ComponentProps<typeof Profit> }) => (
  <Profit {...useLive(read)} />
))
