import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { Svgs } from '@/assets/Svgs'
import { MessageDialog } from '@/components/dialogs/MessageDialog'

type Props = {
  isGone: boolean
  /** Closes what is open for the position. */
  onGone: () => void
  onLeave: () => void
}

/** Says that the position on the page has been closed or liquidated, and leads back to the lists. */
export function PositionGoneDialog({ isGone, onGone, onLeave }: Props) {
  const { t } = useTranslation()
  useEffect(() => {
    if (isGone) onGone()
  }, [isGone, onGone])
  return (
    <MessageDialog
      isVisible={isGone}
      source={Svgs.address.del}
      hideClose
      title={t('tradeSheet.perpetual.positionNotExistsTitle')}
      content={t('tradeSheet.perpetual.positionNotExistsContent')}
      btnText={t('tradeSheet.btn.ok')}
      confirm={onLeave}
      onBack={onLeave}
    />
  )
}
