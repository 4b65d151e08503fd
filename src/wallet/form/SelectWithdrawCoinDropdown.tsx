/*
 * Joins a labelled button to a coin picker. The chosen coin belongs to the caller: a choice goes
 * out through onChange and comes back as the coin prop.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { CoinFilter } from '@/components/coin-picker/coinChoices'
import { SelectCoinModal } from '@/components/coin-picker/SelectCoinModal'
import { CoinLogo } from '@/components/sheetKit'
import { Field } from './Field'
import { SelectButton } from './SelectButton'

type Props = { label: string; coin: string; filter: CoinFilter; onChange: (coin: string) => void }

/** The coin field with its picker. */
export function SelectWithdrawCoinDropdown({ label, coin, filter, onChange }: Props) {
  const { t } = useTranslation()
  // The button sets this and the modal's close callback clears it. Choosing a coin does not touch
  // it, so closing is left to the modal.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Field label={label}>
        <SelectButton
          label={label}
          value={coin}
          placeholder={t('address.13')}
          icon={<CoinLogo code={coin} size={21} />}
          onPress={() => setIsOpen(true)}
        />
      </Field>
      <SelectCoinModal
        visible={isOpen}
        filter={filter}
        close={() => setIsOpen(false)}
        onChange={(choice) => onChange(choice.coin)}
      />
    </>
  )
}
