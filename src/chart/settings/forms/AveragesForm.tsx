/*
 * Edits the lines of MA or EMA in local state. Each row reports only the field that changed, and
 * the form merges it into a copy of that line, leaving the others as they are. Nothing reaches the
 * store until the buttons below the rows submit the whole list.
 */
import { useState } from 'react'
import type { AverageLine } from '../indicators'
import { Tick } from '../Tick'
import { Buttons } from './Buttons'
import { FormRow } from './FormRow'
import { NumberField } from './NumberField'
import { Swatch } from './Swatch'

type LineProps = {
  title: string
  label: string
  line: AverageLine
  onChange: (change: Partial<AverageLine>) => void
}

const MaOption = ({ title, label, line, onChange }: LineProps) => (
  <FormRow
    name={
      <Tick
        title={title}
        label={label}
        isOn={line.checked}
        onPress={() => onChange({ checked: !line.checked })}
      />
    }
  >
    <NumberField label={label} value={line.number} onChange={(number) => onChange({ number })} />
    <Swatch label={label} color={line.color} onChange={(color) => onChange({ color })} />
  </FormRow>
)

/** The four lines of a moving average. */
export function AveragesForm({
  indicator,
  defaultSetting,
}: {
  indicator: 'MA' | 'EMA'
  defaultSetting: AverageLine[]
}) {
  // The prop only seeds the state, so a later change of it doesn't replace what the user has
  // edited.
  const [lines, setLines] = useState(defaultSetting)
  // The labels count from 1 and double as React keys, as the title is the same in each row.
  const labelled = lines.map((line, index) => ({ line, label: `${indicator} ${index + 1}` }))
  return (
    <>
      {labelled.map(({ line, label }, index) => (
        <MaOption
          key={label}
          title={indicator}
          label={label}
          line={line}
          onChange={(change) =>
            setLines(lines.map((kept, at) => (at === index ? { ...kept, ...change } : kept)))
          }
        />
      ))}
      <Buttons indicator={indicator} setting={lines} onReset={setLines} />
    </>
  )
}
