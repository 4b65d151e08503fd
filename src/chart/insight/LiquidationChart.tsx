import { useCallback } from 'react'
import { useTranslation } from 'react-i18next'
import { Echart } from '@/components/charts/Echart'
import { useLoadedValue } from '../useLoadedValue'
import { statistics } from './statistics'

export function LiquidationChart({ contract = 'BTC' }: { contract?: string }) {
  const { t } = useTranslation()
  const options = useLoadedValue(useCallback(() => statistics.liquidations(contract), [contract]))
  return options && <Echart options={options} accessibilityLabel={t('coinGlass.exchange.title')} />
}
