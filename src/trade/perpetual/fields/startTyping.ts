import type { Deal } from '@/models/perpetual/deal/Deal'
import { Panel } from '../../sheet/panels/Panel'

/** A field has got the focus. `editType` names it. */
export function startTyping(deal: Deal, editType: number) {
  Panel.setKeypadIsVisible(true)
  Panel.setShouldAutoFocus(true)
  deal.setEditType(editType)
}
