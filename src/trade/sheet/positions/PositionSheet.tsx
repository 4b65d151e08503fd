import { observer } from 'mobx-react-lite'
import { SlidingSheet } from '../../shared/sheet/SlidingSheet'
import { positionBodies } from '../lazySheets'
import { PositionTabHeader } from './PositionTabHeader'
import { usePosition } from './usePosition'

/** The user's positions, orders and histories, one kind of product at a time. It stays mounted while the panel hides. */
export const PositionSheet = observer(() => {
  const { type, hasBody, hasHeader, height } = usePosition()
  const Body = hasBody ? positionBodies[type] : undefined
  return (
    <SlidingSheet height={height}>
      {hasHeader && <PositionTabHeader />}
      {Body && <Body />}
    </SlidingSheet>
  )
})
