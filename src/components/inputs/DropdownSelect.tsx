/*
 * Renders a button that measures its own place in the window when pressed and opens a modal with
 * the list just below it. The picked row belongs to the parent: it comes in as `selected`, and a
 * press on a row goes out through `onSelect`. The component itself keeps the open flag and the
 * measured place. The text from `rowText` serves as button text, React key and mark of the picked
 * row, which is why it has to be unique.
 */
import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { Backdrop } from '../dialogs/Backdrop'
import { ModalWindow } from '../dialogs/ModalWindow'
import { PressableOpacity } from '../press/PressableOpacity'
import { Text } from '../text/Text'

type Props<Row> = {
  rows: readonly Row[]
  selected?: Row
  /** What the button shows before the first pick. */
  placeholder: string
  /** A row's text, in the list and on the button. No two rows have the same. */
  rowText: (row: Row) => string
  onSelect: (row: Row, index: number) => void
}

/** A button that opens a list of rows under itself, and shows the row that was picked. */
export function DropdownSelect<Row>({ rows, selected, placeholder, rowText, onSelect }: Props<Row>) {
  const button = useRef<View>(null)
  const [isOpen, setIsOpen] = useState(false)
  const [place, setPlace] = useState({ top: 0, right: 0 })
  // Compared with undefined, so that a row such as 0, null or an empty text still counts as
  // picked.
  const shown = selected === undefined ? placeholder : rowText(selected)

  const close = () => setIsOpen(false)
  const handleOpen = () => {
    // On a screen 400 wide, a button at x 280, y 200 that measures 100 by 40 gives top 244 and
    // right 20. Storing the distance from the right lines up the right edges, so a wide list grows
    // to the left.
    button.current?.measureInWindow((x, y, width, height) =>
      setPlace({ top: y + height + 4, right: Screen.screenWidth - x - width }),
    )
    // Without rows the press leaves the list closed.
    setIsOpen(rows.length > 0)
  }

  return (
    <>
      <PressableOpacity innerRef={button} aria-expanded={isOpen} style={styles.button} onPress={handleOpen}>
        <Text style={styles.text}>{shown}</Text>
        <Icon name="fa-solid fa-caret-down" size={12} color={colors.grey5} />
      </PressableOpacity>
      <ModalWindow isVisible={isOpen} onRequestClose={close}>
        <Backdrop transparent onPress={close} />
        <View style={[styles.list, place]}>
          <ScrollView accessibilityRole="menu">
            {rows.map((row, index) => (
              <PressableOpacity
                key={rowText(row)}
                accessibilityRole="menuitem"
                style={styles.row}
                onPress={() => {
                  // Any pick closes the list, even if the parent leaves `selected` as it was.
                  close()
                  onSelect(row, index)
                }}
              >
                <Text style={[styles.text, rowText(row) === shown && styles.selected]}>{rowText(row)}</Text>
              </PressableOpacity>
            ))}
          </ScrollView>
        </View>
      </ModalWindow>
    </>
  )
}

/**
 * Also the unit of the list's greatest height: 6.5 rows are 260, so six rows (240) still fit
 * without scrolling.
 */
const rowHeight = 40
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', gap: 6, height: rowHeight, paddingHorizontal: 8 },
  text: { fontSize: guide.fontSize.M },
  selected: { color: colors.primary },
  // Half a row shows that there are more.
  list: {
    position: 'absolute',
    minWidth: 120,
    maxHeight: 6.5 * rowHeight,
    overflow: 'hidden',
    borderRadius: 8,
    backgroundColor: colors.bottomBackground,
  },
  row: { justifyContent: 'center', height: rowHeight, paddingHorizontal: 16 },
})
