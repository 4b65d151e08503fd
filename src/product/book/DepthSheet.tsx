/*
 * Turns the `sheet` value of the depth state into a list of options: nothing while it is unset,
 * price steps for 'group' and amount units otherwise. Both builders return the same shape, so one
 * layout serves the two. A chosen step goes to the market list, a chosen unit to the state held by
 * useDepth.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Options } from '@/components/lists/Options'
import { BottomSheet } from '@/components/sheets/BottomSheet'
import type { Depth } from './useDepth'

const groupChoice = ({ source: { list } }: Depth) => ({
  selected: list.depthGroup,
  list: list.depthGroups.map((step) => ({ key: step, value: step, text: step })),
  updateValue: (step: string) => list.setGroup(step),
})

const unitChoice = ({ source, unit, setUnit }: Depth) => ({
  selected: unit,
  list: source.units().map((row) => ({ ...row, key: String(row.value) })),
  updateValue: setUnit,
})

/** The choice of the order book's price step, or of the unit of its amounts. */
export const DepthSheet = observer(({ depth }: { depth: Depth }) => {
  const { t } = useTranslation()
  if (!depth.sheet) return null
  const isGroup = depth.sheet === 'group'
  const choice = isGroup ? groupChoice(depth) : unitChoice(depth)
  // The height follows the number of options: 55 plus 50 for each, so two units give 155.
  return (
    <BottomSheet
      isVisible
      title={t(isGroup ? 'bottomSheet.depthGroupTitle' : 'bottomSheet.depthUnitTitle')}
      style={{ height: 55 + 50 * choice.list.length }}
      close={depth.handleCloseSheet}
    >
      <Options data={choice} />
    </BottomSheet>
  )
})
