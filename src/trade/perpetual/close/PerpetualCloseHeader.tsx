/*
 * Builds a sheet header from the deal's position: the pair as title, one tag for the side and one
 * that joins the margin terms with the leverage. It keeps no state, and leaving is entirely up to
 * the onClose it is given.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { figure } from '@/core/numbers/figure'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { SideTag } from '../../shared/SideTag'
import { SheetHeader } from '../../shared/sheet/SheetHeader'
import { Tag } from '../../shared/Tag'
import { isLong } from '../isLong'
import { marginTerms } from '../marginTerms'

/** The pair, the side and the terms of the position that is being closed. */
export const PerpetualCloseHeader = observer(({ deal, onClose }: { deal: Deal; onClose: () => void }) => {
  const { t } = useTranslation()
  const { side, marginType, leverage } = deal.position
  return (
    <SheetHeader title={deal.aliasPair} onClose={onClose}>
      <SideTag isBuy={isLong(side)} />
      <Tag text={`${marginTerms(t, marginType)} ${figure(leverage, { digits: 0 })}`} />
    </SheetHeader>
  )
})
