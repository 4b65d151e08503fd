/*
 * Offers the wallet's coins under a first entry for all of them, and reports that entry as
 * undefined.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { DropdownSelect } from '@/components/inputs/DropdownSelect'
import { Core } from '@/core/Core'

/** An undefined currency means all coins. */
type Props = { currency?: string; onSelect: (currency?: string) => void }

/** The choice among the wallet's coins. */
export const CoinDropdown = observer(({ currency, onSelect }: Props) => {
  const { t } = useTranslation()
  const all = t('assets.earn.history.defaultCurrency')
  // Without a wallet this is undefined and the dropdown gets no rows. The Set below drops repeats:
  // BTC, ETH, BTC becomes BTC, ETH after the entry for all.
  const coins = Core.Launcher.user.wallet?.userAssetList.map((asset) => asset.currency)
  return (
    <DropdownSelect
      rows={coins ? [all, ...new Set(coins)] : []}
      selected={currency}
      placeholder={all}
      rowText={(name) => name}
      onSelect={(name) => onSelect(name === all ? undefined : name)}
    />
  )
})
