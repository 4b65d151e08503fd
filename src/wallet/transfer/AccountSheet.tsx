/*
 * Shows a list of accounts in a bottom sheet whose height follows the number of entries. The
 * caller decides when it is visible and what choosing does.
 */
import { useTranslation } from 'react-i18next'
import { Platform } from 'react-native'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import type { OptionData } from '@/components/lists/OptionData'
import { BottomSheet, Options } from '@/components/sheetKit'

const frameHeight = Platform.OS === 'ios' ? 80 : 60
/**
 * Counted once per entry: three accounts make 80 + 150 = 230 on iOS and 60 + 150 = 210 elsewhere.
 */
const rowHeight = 50

export function AccountSheet({
  visible,
  data,
  onClose,
}: {
  visible: boolean
  data: OptionData
  onClose: () => void
}) {
  const { t } = useTranslation()
  return (
    <ModalWindow isFrame isVisible={visible} onRequestClose={onClose}>
      <BottomSheet
        title={t('assets.transfer.accountsSheetTitle')}
        isVisible={visible}
        close={onClose}
        style={{ height: frameHeight + rowHeight * data.list.length }}
      >
        <Options data={data} />
      </BottomSheet>
    </ModalWindow>
  )
}
