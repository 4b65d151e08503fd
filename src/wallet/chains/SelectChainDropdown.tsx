/*
 * Shows the chosen chain as a button and opens a sheet to change it. The chains, the choice and
 * the loading state belong to `network`; only whether the sheet is open is kept here. A load that
 * failed before anything was known replaces the button with a retry.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import type { Chain } from '@/account/wallet/answers'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { Field } from '../form/Field'
import { SelectButton } from '../form/SelectButton'
import { NetworkModal } from './NetworkModal'
import type { Network } from './useChains'
import { WalletBottomSheet } from './WalletBottomSheet'

type Props = {
  network: Network
  /**
   * Replaces `network.onChangeNetwork` rather than adding to it, so a caller that passes its own
   * must update the network itself.
   */
  onChange?: (chain: Chain) => void
  /** Shown for a coin without any chain. */
  placeholder?: string
}

/** The "Network" field with its sheet. */
export function SelectChainDropdown({ network, onChange = network.onChangeNetwork, placeholder }: Props) {
  const { t } = useTranslation()
  // Stays true while the sheet slides out, as `close` is called only after that.
  const [isOpen, setIsOpen] = useState(false)
  // Without a `chain` the button is disabled, so the sheet can't open on an empty choice.
  const { chains, chain, isKnown } = network
  const label = t('assets.deposit.network')
  const handlePress = () => {
    Keyboard.dismiss()
    setIsOpen(true)
  }
  return (
    <>
      <Field label={label}>
        {!isKnown && network.hasFailed ? (
          <LoadFailed onRetry={network.load} />
        ) : (
          <SelectButton
            label={label}
            value={chain?.chainShow}
            placeholder={placeholder ?? t('assets.deposit.choose')}
            isLoading={!isKnown}
            disabled={!chain}
            onPress={handlePress}
          />
        )}
      </Field>
      <WalletBottomSheet show={isOpen} close={() => setIsOpen(false)} height={500}>
        <NetworkModal data={chains} value={chain} onChange={onChange} />
      </WalletBottomSheet>
    </>
  )
}
