import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { Echart } from '@/components/charts/Echart'
import { useAnswer } from '../useAnswer'
import { statistics } from './statistics'

export function LiquidationChart({ contract = 'BTC' }: { contract?: string }) {
  const { t } = useTranslation()
  const options = useAnswer(useCallback(() => statistics.liquidations(contract), [contract]))
  return options && <Echart options={options} accessibilityLabel={t('coinGlass.exchange.title')} />
}
