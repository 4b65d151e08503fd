/*
 * Runs `coverBelow` on plain objects linked like sibling views, and reads from them which ones are
 * hidden.
 */
import type { View } from 'react-native'
import { coverBelow } from './coverBelow'

/**
 * The link back is what `coverBelow` walks, and `isHidden` keeps the last value it set.
 */
const view = (name: string, previousElementSibling: object | null) => ({
  name,
  previousElementSibling,
  isHidden: false,
  setNativeProps(props: { accessibilityElementsHidden: boolean }) {
    this.isHidden = props.accessibilityElementsHidden
  },
})

it('hides what lies below a layer from screen readers until no layer covers it, whichever closes first', () => {
  const page = view('page', null)
  const sheet = view('sheet', page)
  const dialog = view('dialog', sheet)
  const open = (layer: object) => coverBelow(layer as View)
  const hidden = () => [page, sheet, dialog].filter(({ isHidden }) => isHidden).map(({ name }) => name)

  const closeSheet = open(sheet)
  expect(hidden()).toEqual(['page'])
  const closeDialog = open(dialog)
  expect(hidden()).toEqual(['page', 'sheet'])
  // The page's count goes from 2 to 1, not to 0, so it stays hidden under the dialog.
  closeSheet()
  expect(hidden()).toEqual(['page', 'sheet'])
  closeDialog()
  expect(hidden()).toEqual([])
})
