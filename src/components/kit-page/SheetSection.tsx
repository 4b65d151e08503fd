/*
 * Opens the kit's sheets and dialogs, each from its own button. One state names what is open;
 * every dialog compares it with its own name, and a shared `close` resets it. The option sheets
 * work differently: they are opened by a direct call on `OptionSheet` and leave this state alone.
 * One sheet gets its slide from a hook, which is told about visibility and closing through an
 * object.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { SelectCoinModal } from '../coin-picker/SelectCoinModal'
import { MessageDialog } from '../dialogs/MessageDialog'
import { Overlay } from '../dialogs/Overlay'
import { ProfileEditDialog } from '../dialogs/ProfileEditDialog'
import { Options } from '../lists/Options'
import { OptionSheet } from '../option-sheet/OptionSheet'
import { FlatButton } from '../press/FlatButton'
import { BottomSheet } from '../sheets/BottomSheet'
import { PlainSheet } from '../sheets/PlainSheet'
import { SheetWrapper } from '../sheets/SheetWrapper'
import { useAnimatedSheet } from '../sheets/useAnimatedSheet'
import { Text } from '../text/Text'
import { Row, Section } from './Section'

/**
 * A single name rather than a flag per dialog, so two of them can't be open at once. A new dialog
 * needs a name here, a button and a comparison.
 */
type Opened = '' | 'sheet' | 'form' | 'message' | 'question' | 'profile' | 'overlay' | 'plain' | 'coins'

const intervals = ['1 hour', '4 hours', '12 hours', '24 hours']
/**
 * The label serves as key, value and text alike, so the labels must differ from each other.
 */
const list = intervals.map((text) => ({ key: text, value: text, text }))
/**
 * One button is drawn for each of these types, so a new type appears here by itself.
 */
const settings = Object.values(OptionSheet.OPTION_TYPE)

export function SheetSection() {
  const [opened, setOpened] = useState<Opened>('')
  // Has to be one of the labels above for an option to show as selected. Inside this component the
  // setter hides the global timer function `setInterval`.
  const [interval, setInterval] = useState('4 hours')
  // Also used where a dialog confirms, so the profile dialog drops what was entered and "Delete"
  // deletes nothing.
  const close = () => setOpened('')
  // The height repeats the one in `styles.form`; change both together. `handleClose` is how this
  // sheet resets `opened`, since none of its own buttons calls `close`.
  const form = { visible: opened === 'form', height: 200, handleClose: close }
  // The hook returns the component to draw and the values that drive it. The rest goes on to that
  // component as props, and `slideToggle` is also used by the Close button, which asks the sheet
  // to slide out instead of resetting the state directly.
  const { AnimatedSheet, ...slide } = useAnimatedSheet(form)
  // A plain function that returns an element, not a component, so it is called in braces. Typing
  // `to` as `Opened` makes a misspelt name a compile error.
  const button = (to: Opened, title: string) => (
    <FlatButton grey1 small btnPaddingHorizontal={14} title={title} onPress={() => setOpened(to)} />
  )
  return (
    <Section title="Sheets and dialogs">
      <Row>
        {button('sheet', 'Sheet')}
        {button('form', 'Window sheet')}
        {button('message', 'Message')}
        {button('question', 'Question')}
        {button('profile', 'Profile')}
        {button('overlay', 'Overlay')}
        {button('plain', 'Plain sheet')}
        {button('coins', 'Coins')}
        {settings.map((type) => (
          <FlatButton
            key={type}
            grey1
            small
            btnPaddingHorizontal={14}
            title={type}
            onPress={() => OptionSheet.open(type)}
          />
        ))}
      </Row>
      <SheetWrapper id="kit.interval">
        <BottomSheet title="Interval" isVisible={opened === 'sheet'} close={close} style={{ height: 260 }}>
          <Options data={{ list, selected: interval, updateValue: setInterval }} />
        </BottomSheet>
      </SheetWrapper>
      <AnimatedSheet visible={form.visible} {...slide}>
        <View style={styles.form}>
          <Text style={styles.title}>Leverage</Text>
          <FlatButton rise title="Show a toast" onPress={() => toastMsgShow('Leverage changed')} />
          <FlatButton grey title="Close" onPress={() => slide.slideToggle(false)} />
        </View>
      </AnimatedSheet>
      <MessageDialog isVisible={opened === 'message'} close={close} content="Coming soon" />
      <MessageDialog
        isVisible={opened === 'question'}
        title="Delete all alerts?"
        content="You will no longer be told when these prices are reached."
        cancelBtnText="Cancel"
        btnText="Delete"
        close={close}
      />
      <ProfileEditDialog
        user={{ username: 'satoshi' }}
        isVisible={opened === 'profile'}
        onBackdropPress={close}
        onConfirm={close}
      />
      <Overlay isVisible={opened === 'overlay'} onBackdropPress={close} overlayStyle={{ padding: 20 }}>
        <Text>An overlay</Text>
      </Overlay>
      <PlainSheet isVisible={opened === 'plain'} onBackdropPress={close} style={{ padding: 20 }}>
        <Text>A sheet that doesn't slide</Text>
      </PlainSheet>
      <SelectCoinModal visible={opened === 'coins'} filter="transferAble" close={close} />
    </Section>
  )
}

/**
 * The hook's sheet gets its background, padding and rounded top corners from here, because its
 * content is a bare view.
 */
const styles = StyleSheet.create({
  form: {
    gap: 14,
    height: 200,
    padding: 20,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: '#2A2A2A',
  },
  title: { fontSize: 16 },
})
