import { RemoteConfig } from '@/core/config/RemoteConfig'
import { Position } from '../panels/PositionPanel'

/** The enabled kinds of product in tab order, each with the translation key of its name. */
export const offeredProducts = () =>
  [
    { value: Position.TYPE_MARGIN, text: 'product.type.1', isOn: RemoteConfig.marginEnable },
    { value: Position.TYPE_BINARY, text: 'product.type.2', isOn: RemoteConfig.binaryEnable },
    { value: Position.TYPE_SPOT, text: 'product.type.4', isOn: true },
    { value: Position.TYPE_PERPETUAL, text: 'product.type.5', isOn: RemoteConfig.perpetualEnable },
  ].filter(({ isOn }) => isOn)

/** The given kind if it is enabled; otherwise the first enabled one, or spot. */
export function offeredInPlaceOf(type: number): number {
  const offered: number[] = offeredProducts().map(({ value }) => value)
  if (offered.includes(type)) return type
  return offered.find((other) => other !== Position.TYPE_SPOT) ?? Position.TYPE_SPOT
}
