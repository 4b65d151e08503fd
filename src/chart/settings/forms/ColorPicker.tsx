/*
 * Shows a palette in a modal window next to the view that opened it. On opening, it measures that
 * view in the window and places the palette from the result. A press on a colour reports it and
 * closes the palette, and a press on the backdrop only closes it.
 */
import { type RefObject, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Backdrop } from '@/components/dialogs/Backdrop'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { appTheme } from '@/core/theme/appTheme'
import { COLOR_PALETTE } from '../indicators'

type Props = {
  visible: boolean
  onSelect: (color: string) => void
  onClosed: () => void
  /** The palette opens just above this view, at its right edge. */
  pickerRef: RefObject<View | null>
}

/**
 * Seven cells fit in a row: each takes 20 plus 2 * 4 of padding, and 7 * 28 plus the palette's own
 * 8 is 204.
 */
const width = 204

export function ColorPicker({ visible, onSelect, onClosed, pickerRef }: Props) {
  const [place, setPlace] = useState({ top: 0, left: 0 })
  useEffect(() => {
    if (!visible) return
    // For a view at x 300 and y 500, 40 wide and 24 high, left is 300 + 40 - 204 = 136, so both
    // right edges lie at 340, and top is 500 - 24 - 32 = 444.
    pickerRef.current?.measureInWindow((x, y, w, h) => setPlace({ top: y - h - 32, left: x + w - width }))
  }, [visible, pickerRef])

  const handlePick = (color: string) => {
    onSelect(color)
    onClosed()
  }
  return (
    <ModalWindow isVisible={visible} onRequestClose={onClosed}>
      <Backdrop style={styles.dim} onPress={onClosed} />
      <View style={[styles.palette, place]}>
        {COLOR_PALETTE.map((color) => (
          <TouchableOpacity
            key={color}
            accessibilityLabel={color}
            style={styles.cell}
            onPress={() => handlePick(color)}
          >
            <View style={[styles.color, { backgroundColor: color }]} />
          </TouchableOpacity>
        ))}
      </View>
    </ModalWindow>
  )
}

const styles = StyleSheet.create({
  dim: { backgroundColor: '#00000066' },
  palette: {
    position: 'absolute',
    flexDirection: 'row',
    flexWrap: 'wrap',
    width,
    padding: 4,
    borderRadius: 6,
    backgroundColor: appTheme.colors.grey6,
  },
  cell: { padding: 4 },
  color: { width: 20, height: 20, borderRadius: 4 },
})
