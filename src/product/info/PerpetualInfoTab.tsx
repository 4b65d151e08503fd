/*
 * Draws the terms of the contract on show, and redraws them when the observed deal changes.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { useCatalogue } from '@/components/useCatalogue'
import { shownContract } from '../shownContract'
import { InfoList } from './InfoList'
import { perpetualInfo } from './perpetualInfo'

export const PerpetualInfoTab = observer(() => {
  const { t } = useTranslation()
  const catalogue = useCatalogue('perpetualInfo')
  const { deal } = shownContract
  // The hooks above must run on every render, so this exit comes after them.
  if (!deal) return null
  return <InfoList lines={perpetualInfo(deal, { t, ...catalogue })} />
})
