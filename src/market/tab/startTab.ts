import { RemoteConfig } from '@/core/config/RemoteConfig'
import { TAB_INDEX } from '../TAB_INDEX'

const { FAVORITE, MARGIN, BINARY, SPOT, PERPETUAL } = TAB_INDEX

/** The tab to open where one is asked for: spot in place of a kind that is switched off. */
export function startTab(wanted?: number): number | undefined {
  const { marginEnable, binaryEnable, perpetualEnable } = RemoteConfig
  if (!wanted || wanted === FAVORITE) return undefined
  const isOn = { [MARGIN]: marginEnable, [BINARY]: binaryEnable, [PERPETUAL]: perpetualEnable }[wanted]
  return isOn ? wanted : SPOT
}
