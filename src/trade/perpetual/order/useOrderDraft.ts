import { useEffect, useLayoutEffect, useMemo } from 'react'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { PerpetualPanel } from '../../sheet/panels/PerpetualPanel'
import { getPerp } from '../getPerp'
import { getProduct } from '../getProduct'
import { AttachedLegs } from './AttachedLegs'
import { OrderEntry } from './OrderEntry'

const { EDIT_MODE_TYPES, SIDE_TYPES } = PERPETURL

export type OrderDraft = { entry: OrderEntry; attached: AttachedLegs }

/** The order being entered for the panel's contract; none while the engine is not ready for one. */
export function useOrderDraft(): OrderDraft | undefined {
  const { panel } = PerpetualPanel
  const current = getProduct()
  const deal = current?.code === panel && current.editMode === EDIT_MODE_TYPES.OPEN ? current : undefined

  // Some routes to the sheet don't prepare the engine, and the position pages leave it in another mode.
  const unprepared = deal ? null : panel
  useLayoutEffect(() => {
    if (!unprepared) return
    getPerp().setConfigData({ code: unprepared, editMode: EDIT_MODE_TYPES.OPEN })
    getProduct(unprepared)?.setSide(PerpetualPanel.isBuy ? SIDE_TYPES.LONG : SIDE_TYPES.SHORT)
  }, [unprepared])

  const draft = useMemo(
    () => deal && { entry: new OrderEntry(deal), attached: new AttachedLegs(deal) },
    [deal],
  )
  useEffect(() => draft?.attached.follow(), [draft])
  return draft
}
