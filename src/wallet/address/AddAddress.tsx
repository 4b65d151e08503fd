/*
 * Shows the page on which a user saves a withdrawal address: coin, chain, address, remark and, for
 * some chains, a tag. `useAddAddress` owns the values and the submission, and the fields only
 * display them and report changes. The confirm button stays disabled until the hook allows
 * submitting, and shows a loading state while sending.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ForOneUser } from '@/components/ForOneUser'
import { FlatButton } from '@/components/uiKit'
import { SelectChainDropdown } from '../chains/SelectChainDropdown'
import { AddressField } from '../form/AddressField'
import { FormPage } from '../form/FormPage'
import { SelectWithdrawCoinDropdown } from '../form/SelectWithdrawCoinDropdown'
import { TextField } from '../form/TextField'
import { useAddAddress } from './useAddAddress'

/** Saves a withdrawal address. */
export const AddAddress = () => (
  <ForOneUser>
    <AddressForm />
  </ForOneUser>
)

/**
 * A component of its own, so that the hook's state lives inside `ForOneUser` and is dropped
 * whenever that wrapper mounts its content anew.
 */
const AddressForm = observer(() => {
  const { t } = useTranslation()
  // `form.chain` may be missing until a network is chosen. The tag field appears only for a chain
  // with `withdrawTag`, so its presence can change with the selected network.
  const form = useAddAddress()
  return (
    <FormPage
      title={t('address.2')}
      footer={
        <FlatButton
          rise
          title={t('app.confirm')}
          disabled={!form.canSubmit}
          loading={form.isSending}
          onPress={form.submit}
        />
      }
    >
      <SelectWithdrawCoinDropdown
        label={t('address.8')}
        coin={form.coin}
        filter="withdrawAble"
        onChange={form.onChangeCoin}
      />
      <SelectChainDropdown network={form.network} placeholder={t('address.15')} />
      <AddressField
        label={t('address.6')}
        placeholder={t('address.7')}
        value={form.address}
        onChangeText={form.setAddress}
      />
      <TextField
        label={t('address.4')}
        placeholder={t('address.5')}
        value={form.remark}
        onChangeText={form.setRemark}
      />
      {form.chain?.withdrawTag && (
        <TextField
          label={t('address.10')}
          placeholder={t('address.11')}
          value={form.tag}
          onChangeText={form.setTag}
        />
      )}
    </FormPage>
  )
})
