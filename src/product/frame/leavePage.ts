import { EMIT_TYPE, emitor } from '@/components/emitor'
import { navigator } from '@/navigation/route/navigator'

/** Goes back, and tells the market tab which of its tabs the user came from. */
export function leavePage(backTab?: number) {
  navigator.goBack()
  if (backTab !== undefined) emitor(EMIT_TYPE.BACK_TYPE).emit({ backTab })
}
