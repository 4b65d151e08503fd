/*
 * Loads the liquidations of a contract as chart options and draws them once they are there,
 * leaving the time before that and a failure to WhenKnown.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { Echart } from '@/components/charts/Echart'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { useLoader } from '@/components/useLoader'
import { statistics } from './statistics'

export const LiquidationChart = observer(({ contract = 'BTC' }: { contract?: string }) => {
  const { t } = useTranslation()
  // The contract is also the loader's key, so that a change of contract leads to a new request.
  const options = useLoader(() => statistics.liquidations(contract), contract)
  return (
    <WhenKnown loader={options}>
      {options.value && <Echart options={options.value} accessibilityLabel={t('coinGlass.exchange.title')} />}
    </WhenKnown>
  )
})
