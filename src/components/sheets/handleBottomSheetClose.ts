let closeNewest = () => {}

/** Slides out the bottom sheet that was mounted last, even if it has gone since. */
export const handleBottomSheetClose = () => closeNewest()

export function closeWith(close: () => void) {
  closeNewest = close
}
