import { useTranslation } from 'react-i18next'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { useSending } from '@/components/useSending'

type Props = { isVisible: boolean; question: string; onCancel: () => void; onConfirm: () => Promise<unknown> }

/** Asks before a close or a cancellation. Ignores further presses until the response arrives. */
export function AskDialog({ isVisible, question, onCancel, onConfirm }: Props) {
  const { t } = useTranslation()
  const { isSending, handlePress } = useSending(onConfirm)
  return (
    <MessageDialog
      isVisible={isVisible}
      source={false}
      hideClose
      content={question}
      contentAlign="left"
      btnText={t('app.confirm')}
      cancelBtnText={t('app.cancel')}
      loading={isSending}
      close={onCancel}
      // The dialog can still be pressed while it fades.
      confirm={() => isVisible && handlePress()}
    />
  )
}
