import type { Deal } from '@/models/perpetual/deal/Deal'
import { Panel } from '../../sheet/panels/Panel'

/** Call when a field gets the focus. `editType` names the field. */
export function startTyping(deal: Deal, editType: number) {
  Panel.setKeypadIsVisible(true)
  Panel.setShouldAutoFocus(true)
  deal.setEditType(editType)
}
