import type { ReactElement } from 'react'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { BottomSheet } from '@/components/sheets/BottomSheet'
import { SheetWrapper } from '@/components/sheets/SheetWrapper'
import { useHiddenActionBar } from '../useHiddenActionBar'

type Props = {
  id: string
  /** A new title remounts the sheet, so it slides in again. */
  title: string
  height: number
  isOpen: boolean
  onClose: () => void
  children: ReactElement
}

/** A bottom sheet over the whole product page, which the system's back closes too. */
export function SettingsSheet({ id, title, height, isOpen, onClose, children }: Props) {
  useHiddenActionBar(isOpen)
  return (
    <SheetWrapper id={id}>
      <ModalWindow isFrame isVisible={isOpen} onRequestClose={onClose}>
        <BottomSheet
          key={title}
          title={title}
          isVisible={isOpen}
          style={{ height }}
          close={onClose}
          disabledConentPressable
        >
          {children}
        </BottomSheet>
      </ModalWindow>
    </SheetWrapper>
  )
}
