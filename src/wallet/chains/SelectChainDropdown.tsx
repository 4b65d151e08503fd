import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import type { Chain } from '@/account/wallet/answers'
import { Field } from '../form/Field'
import { SelectButton } from '../form/SelectButton'
import { NetworkModal } from './NetworkModal'
import { WalletBottomSheet } from './WalletBottomSheet'

type Props = {
  chains: Chain[]
  chain?: Chain
  onChange: (chain: Chain) => void
  placeholder?: string
  disabled?: boolean
  onOpen?: () => void
}

/** The "Network" field with its sheet. */
export function SelectChainDropdown({ chains, chain, onChange, placeholder, disabled, onOpen }: Props) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const label = t('assets.deposit.network')
  const handlePress = () => {
    Keyboard.dismiss()
    onOpen?.()
    setIsOpen(true)
  }
  return (
    <>
      <Field label={label}>
        <SelectButton
          label={label}
          value={chain?.chainShow}
          placeholder={placeholder ?? t('assets.deposit.choose')}
          disabled={disabled}
          onPress={handlePress}
        />
      </Field>
      <WalletBottomSheet show={isOpen} close={() => setIsOpen(false)} height={500}>
        <NetworkModal data={chains} value={chain} onChange={onChange} />
      </WalletBottomSheet>
    </>
  )
}
