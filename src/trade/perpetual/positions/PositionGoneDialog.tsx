import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Svgs } from '@/assets/Svgs'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { PERPETURL } from '@/core/trading/PERPETURL'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { getPerp } from '../getPerp'
import { leavePages } from './leavePages'

function handleLeaveConfirm() {
  leavePages()
  getPerp().setConfigData({ editMode: PERPETURL.EDIT_MODE_TYPES.NONE })
}

/** Says that the position on the page has been closed or liquidated, and leads back to the lists. */
export function PositionGoneDialog({ isGone }: { isGone: boolean }) {
  const { t } = useTranslation()
  const [isVisible, setIsVisible] = useState(false)
  // What is open for the position goes with it.
  useEffect(() => {
    if (!isGone) return
    SheetPositionPerpetual.closeSheets()
    SheetPosition.closePerpetualRevokePositionDialog()
    setIsVisible(true)
  }, [isGone])
  return (
    <MessageDialog
      isVisible={isVisible}
      source={Svgs.address.del}
      hideClose
      title={t('tradeSheet.perpetual.positionNotExistsTitle')}
      content={t('tradeSheet.perpetual.positionNotExistsContent')}
      btnText={t('tradeSheet.btn.ok')}
      confirm={handleLeaveConfirm}
      onBack={handleLeaveConfirm}
    />
  )
}
