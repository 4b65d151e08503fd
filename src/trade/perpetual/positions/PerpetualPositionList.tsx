import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import type { PositionRecord } from '@/models/perpetual/lists/Position'
import { AskDialog } from '../../shared/AskDialog'
import { SheetPosition } from '../../sheet/stores/SheetPosition'
import { getPerp } from '../getPerp'
import { OpenList } from './OpenList'
import { PerpetualPositionCard } from './PerpetualPositionCard'
import { PositionTotals } from './PositionTotals'

const keyOf = ({ positionId }: PositionRecord) => positionId

export const PerpetualPositionList = observer(() => {
  const { t } = useTranslation()
  useEffect(() => getPerp().updatePositionAndRealTime(), [])
  return (
    <>
      <OpenList list={getPerp().position} empty="noPosition" keyOf={keyOf} Row={PerpetualPositionCard} />
      {SheetPosition.walletFlag.perpetual && <PositionTotals />}
      <AskDialog
        isVisible={SheetPosition.perpetualRevokePositionAllDialogIsVisible}
        question={t('tradeSheet.perpetual.confirmRevokePositionAll')}
        onCancel={SheetPosition.closePerpetualRevokePositionAllDialog}
        onConfirm={SheetPosition.pressPerpetualRevokePositionAllDialogConfirmBtn}
      />
    </>
  )
})
