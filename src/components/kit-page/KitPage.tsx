/*
 * Puts a title bar with a three-way switch above one of three views: the component sections, the
 * icon sheet or the live rows. The selected index is the only state here. It picks the component
 * to draw, and the button group in the title bar changes it.
 */
import { useState } from 'react'
import { ScrollView } from 'react-native'
import { appTheme } from '@/core/theme/appTheme'
import { MyTitleBar } from '../bars/MyTitleBar'
import { ButtonGroup } from '../press/ButtonGroup'
import { ViewWrapper } from '../sheets/ViewWrapper'
import { BalanceSection } from './BalanceSection'
import { ButtonSection } from './ButtonSection'
import { ChoiceSection } from './ChoiceSection'
import { IconSheet } from './IconSheet'
import { InputSection } from './InputSection'
import { LiveRows } from './LiveRows'
import { PictureSection } from './PictureSection'
import { SheetSection } from './SheetSection'
import { TextSection } from './TextSection'

/**
 * With "handled", a tap on a button works at once even while the keyboard is open, and a tap
 * elsewhere closes it.
 */
const Kit = () => (
  <ScrollView testID="kit" keyboardShouldPersistTaps="handled">
    <TextSection />
    <ButtonSection />
    <InputSection />
    <ChoiceSection />
    <SheetSection />
    <PictureSection />
    <BalanceSection />
  </ScrollView>
)

/**
 * The order has to match the button labels below, since both are read by the same index.
 */
const views = [Kit, IconSheet, LiveRows]

/** Every component of the kit in its states, the icons, and rows that move. */
export function KitPage() {
  const [index, setIndex] = useState(0)
  // The capital letter is needed for JSX to treat the variable as a component. Another index means
  // another component type, so React unmounts the old view: its local state is lost and its
  // effects are cleaned up.
  const View = views[index]!
  const choice = (
    <ButtonGroup
      buttons={['Kit', 'Icons', 'Rows']}
      selectedIndex={index}
      onPress={setIndex}
      style={{ width: 165 }}
    />
  )
  return (
    <ViewWrapper style={{ flex: 1, backgroundColor: appTheme.colors.background }}>
      <MyTitleBar title="Kit" rightComponent={choice} />
      <View />
    </ViewWrapper>
  )
}
