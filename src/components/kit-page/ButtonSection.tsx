/*
 * Draws the gallery's button samples: one enabled button per colour flag, then disabled, outline,
 * clear, loading and extra small ones. Two pieces of local state let samples react to presses: a
 * counter that its own button shows as its title, and the selected index of the button group.
 */
import { useState } from 'react'
import { ButtonGroup } from '../press/ButtonGroup'
import { FlatButton } from '../press/FlatButton'
import { Row, Section } from './Section'

/**
 * Each name doubles as a boolean prop: `{ [color]: true }` turns 'rise' into `rise={true}`. The
 * order matters too, because the disabled samples take `slice(0, 3)`, that is rise, fall and
 * yellow.
 */
const colors = ['rise', 'fall', 'yellow', 'grey', 'grey1', 'grey2', 'themeRise', 'themeFall'] as const
const width = 100

export function ButtonSection() {
  const [presses, setPresses] = useState(0)
  const [index, setIndex] = useState(0)
  return (
    <Section title="Buttons">
      <Row>
        {colors.map((color) => (
          <FlatButton key={color} {...{ [color]: true }} small width={width} title={color} />
        ))}
      </Row>
      <Row>
        {colors.slice(0, 3).map((color) => (
          <FlatButton key={color} {...{ [color]: true }} small disabled width={width} title="disabled" />
        ))}
        <FlatButton rise small type="outline" width={width} title="outline" />
        <FlatButton small type="clear" width={width} titleColor="#00A5FF" title="clear" />
        <FlatButton rise small loading width={width} title="loading" />
        <FlatButton primary xsmall width={width} fontSize={12} title="xsmall" />
      </Row>
      <FlatButton
        primary
        title={`Pressed ${presses} times`}
        accessibilityLabel="Count"
        onPress={() => setPresses(presses + 1)}
      />
      <ButtonGroup buttons={['1D', '1W', '1M']} selectedIndex={index} onPress={setIndex} />
    </Section>
  )
}
