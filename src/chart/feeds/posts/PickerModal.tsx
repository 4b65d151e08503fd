/*
 * Shows a button and, while the parent says so, a modal box of checkboxes beside it. The parent
 * owns the visibility and the ticked values; the component keeps two measurements, the button's
 * frame from each press and the box's from its layout. popUpPlace turns the two into a position,
 * and until both are there the box is rendered with zero opacity, since it must be laid out to be
 * measured.
 */
import { useRef, useState } from 'react'
import { type LayoutRectangle, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native'
import { Backdrop } from '@/components/dialogs/Backdrop'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { CheckBox } from '@/components/press/CheckBox'
import { appTheme } from '@/core/theme/appTheme'
import { DropButton } from '../../DropButton'
import { popUpPlace } from './popUpPlace'

type Props = {
  visible: boolean
  title: string
  /** The button's position. */
  style?: ViewStyle
  /** The ticked values, in the order in which they were ticked. */
  value: string[]
  data: { value: string; label: string }[]
  onOpen: () => void
  onClose: () => void
  onChange: (ticked: string[]) => void
}

/** A button with a pop-up in which any number of options can be ticked. */
export function PickerModal({ visible, title, style, value, data, onOpen, onClose, onChange }: Props) {
  // The view it points to is marked as not collapsable, because Android may otherwise leave out a
  // plain wrapper and there would be nothing to measure.
  const button = useRef<View>(null)
  const screen = useWindowDimensions()
  const [buttonFrame, setButtonFrame] = useState<LayoutRectangle>()
  const [box, setBox] = useState<LayoutRectangle>()
  // With a screen of 390 by 800, a button at x 300, y 100 of 80 by 30 and a box of 150 by 168, the
  // box would end at 450, so left is 300 + 80 - 150 = 230 and top is 100 + 30 + 5 = 135.
  const place = buttonFrame && box && popUpPlace(buttonFrame, box, screen)

  const handleOpen = () => {
    // Forgets the last frame, so that the box stays hidden until the new measurement arrives
    // instead of flashing where the button used to be.
    setButtonFrame(undefined)
    button.current?.measureInWindow((x, y, width, height) => setButtonFrame({ x, y, width, height }))
    onOpen()
  }
  // Passes on a new array and leaves value untouched. Unticking "a" in ["a", "b"] gives ["b"], and
  // ticking it again gives ["b", "a"].
  const toggle = (option: string) =>
    onChange(value.includes(option) ? value.filter((ticked) => ticked !== option) : [...value, option])

  return (
    <View ref={button} collapsable={false} style={style}>
      <DropButton title={title} onPress={handleOpen} />
      <ModalWindow isVisible={visible} animationType="none" onRequestClose={onClose}>
        <Backdrop transparent={!place} style={place && styles.mask} onPress={onClose} />
        <View
          style={[styles.box, place ?? styles.unplaced]}
          onLayout={(event) => setBox(event.nativeEvent.layout)}
        >
          {data.map((option) => (
            <CheckBox
              key={option.value}
              title={option.label}
              checked={value.includes(option.value)}
              checkedColor={colors.primary}
              containerStyle={styles.option}
              textStyle={styles.label}
              onPress={() => toggle(option.value)}
            />
          ))}
        </View>
      </ModalWindow>
    </View>
  )
}

const { colors } = appTheme
const styles = StyleSheet.create({
  mask: { backgroundColor: '#000000B3' },
  box: {
    position: 'absolute',
    minWidth: 150,
    paddingVertical: 4,
    borderRadius: 6,
    backgroundColor: colors.boxBackground,
  },
  unplaced: { opacity: 0 },
  option: { height: 40, paddingHorizontal: 14 },
  label: { marginLeft: 10 },
})
