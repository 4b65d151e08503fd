import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Position } from '../panels/PositionPanel'

/** The kinds of product that are switched on, in the order of their tabs, each with the key of its name. */
export const offeredProducts = () =>
  [
    { value: Position.TYPE_MARGIN, text: 'product.type.1', isOn: RemoteConfig.marginEnable },
    { value: Position.TYPE_BINARY, text: 'product.type.2', isOn: RemoteConfig.binaryEnable },
    { value: Position.TYPE_SPOT, text: 'product.type.4', isOn: true },
    { value: Position.TYPE_PERPETUAL, text: 'product.type.5', isOn: RemoteConfig.perpetualEnable },
  ].filter(({ isOn }) => isOn)

/** The kind itself while it is switched on; else the first that is, with spot as the last resort. */
export function offeredInPlaceOf(type: number): number {
  const offered: number[] = offeredProducts().map(({ value }) => value)
  if (offered.includes(type)) return type
  return offered.find((other) => other !== Position.TYPE_SPOT) ?? Position.TYPE_SPOT
}
