/*
 * Turns a row's raw side, margin type and leverage into two tags. The side only chooses between
 * buy and sell through isLong, while marginTerms words the other two as one text.
 */
import { useTranslation } from 'react-i18next'
import type { Raw } from '@/models/perpetual/raw'
import { SideTag } from '../../shared/SideTag'
import { Tag } from '../../shared/Tag'
import { isLong } from '../isLong'
import { marginTerms } from '../marginTerms'

/** "Buy" and "Cross 20X". */
export function RowTags({ side, marginType, leverage }: { side?: Raw; marginType?: Raw; leverage?: Raw }) {
  const { t } = useTranslation()
  return (
    <>
      <SideTag isBuy={isLong(side)} />
      <Tag text={marginTerms(t, marginType, leverage)} />
    </>
  )
}
