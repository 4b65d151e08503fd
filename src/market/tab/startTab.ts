import { RemoteConfig } from '@/core/config/RemoteConfig'
import { TAB_INDEX } from '../TAB_INDEX'

const { FAVORITE, MARGIN, BINARY, SPOT, PERPETUAL } = TAB_INDEX

/** The tab to open. A kind that is switched off falls back to spot. */
export function startTab(wanted?: number): number | undefined {
  const { marginEnable, binaryEnable, perpetualEnable } = RemoteConfig
  if (!wanted || wanted === FAVORITE) return undefined
  const isOn = { [MARGIN]: marginEnable, [BINARY]: binaryEnable, [PERPETUAL]: perpetualEnable }[wanted]
  return isOn ? wanted : SPOT
}
