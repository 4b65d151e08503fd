/*
 * Shows the home page's shortcuts with the coin picker that some of them need. The keys are asked
 * for in each render, so the grid can follow the remote switches, and useShortcuts handles the
 * presses.
 */
import { observer } from 'mobx-react-lite'
import { SelectCoinModal } from '@/components/coin-picker/SelectCoinModal'
import { ShortcutButtons } from './ShortcutButtons'
import { shortcutKeys } from './shortcutKeys'
import type { SetShow } from './shortcuts'
import { useShortcuts } from './useShortcuts'

export const HomeShortcutGrid = observer(({ setShow }: { setShow: SetShow }) => {
  const { handlePress, pickerProps } = useShortcuts(setShow)
  return (
    <>
      <ShortcutButtons keys={shortcutKeys.home()} onPress={handlePress} />
      <SelectCoinModal {...pickerProps} />
    </>
  )
})
