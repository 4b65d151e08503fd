/*
 * Shows the kit's choice controls: check boxes, switches, tabs and sliders. Some samples are fixed
 * and show one state. The others are controlled: a local state goes in as the value, and the
 * control's callback writes the new value back. The stepped slider's amount is also printed under
 * it, so its effect can be read as text.
 */
import { useState } from 'react'
import { View } from 'react-native'
import { Tab } from '../bars/Tab'
import { Slider } from '../inputs/Slider'
import { CheckBox } from '../press/CheckBox'
import { Switch } from '../press/Switch'
import { StepSlider } from '../StepSlider/StepSlider'
import { Badge } from '../text/Badge'
import { Text } from '../text/Text'
import { Row, Section } from './Section'

/**
 * The labels are the React keys of the tabs as well, so they have to stay unique.
 */
const markets = ['Favorites', 'Spot', 'Perpetual', 'Margin', 'Options', 'Layer 1', 'Gaming', 'Meme']
/**
 * Shared by two of the sliders. Being outside the component, it is the same object on each render.
 */
const range = { min: 0, max: 1000 }

export function ChoiceSection() {
  const [isOn, setIsOn] = useState(true)
  const [isChecked, setIsChecked] = useState(false)
  // The sliders may hand back a number or a string, so the state takes both and `String(amount)`
  // prints either. The start value of 250 is a quarter of the way from 0 to 1000.
  const [amount, setAmount] = useState<number | string>(250)
  const [plain, setPlain] = useState(50)
  const [bet, setBet] = useState<number | string>(40)
  return (
    <Section title="Choices">
      <Row>
        <CheckBox checked title="Checked" />
        <CheckBox checked={isChecked} title="I have read it" onPress={() => setIsChecked(!isChecked)} />
        <Switch
          value={isOn}
          accessibilityLabel="Confirm orders"
          onPress={(animate) => {
            // The switch passes `animate` to the handler and leaves it to the handler to call it.
            // A handler that refuses the change could leave out both calls.
            setIsOn(!isOn)
            animate()
          }}
        />
        <Switch value={false} />
      </Row>
      <Tab value={1} edgeSpace={20} shadowColor="#121212">
        {markets.map((market) => (
          <Tab.Item key={market}>{market}</Tab.Item>
        ))}
      </Tab>
      <Tab getInitValue={() => 0} activeType="BG" activeBg="#2A2A2A" textStyleWrap={{ paddingHorizontal: 8 }}>
        <Tab.Item>
          Positions
          <Badge value={2} badgeStyle={{ marginLeft: 4 }} />
        </Tab.Item>
        <Tab.Item>Orders</Tab.Item>
      </Tab>
      <View style={{ paddingHorizontal: 14 }}>
        <StepSlider
          accessibilityLabel="Share"
          range={range}
          value={amount}
          setValue={setAmount}
          step={4}
          digit={2}
        />
        <Text testID="amount" style={{ marginTop: 8 }}>
          {String(amount)}
        </Text>
        <StepSlider accessibilityLabel="Bet" range={range} value={bet} setValue={setBet} />
        <StepSlider
          accessibilityLabel="Empty"
          range={{ min: 0, max: 0 }}
          value={5}
          setValue={setBet}
          step={4}
        />
      </View>
      <Slider disabled maximumValue={60} value={22} thumbSize={4} minimumTrackTintColor="#00CBFD" />
      <Slider accessibilityLabel="Plain" value={plain} onValueChange={setPlain} />
    </Section>
  )
}
