/*
 * Draws the page that sends a coin to another user. Send takes the coin from the route and keys
 * the form by it, so another coin in the route mounts a new form. SendForm binds the fields to
 * useSend, which keeps the entries, the limits and the request. While a request runs, one flag
 * both holds the fields and puts the footer button into its loading state.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ForOneUser } from '@/components/ForOneUser'
import { Divider, FlatButton } from '@/components/uiKit'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { FigureRow } from '../form/FigureRow'
import { FormPage } from '../form/FormPage'
import { Notes } from '../form/Notes'
import { SelectWithdrawCoinDropdown } from '../form/SelectWithdrawCoinDropdown'
import { TextField } from '../form/TextField'
import { AmountField } from '../outgoing/AmountField'
import { CoinHeader } from '../outgoing/CoinHeader'
import { useSend } from './useSend'

/** Sends a coin to another user of the exchange. A link to another coin gets an empty form. */
export function Send({ route }: ScreenProps<'sendPage'>) {
  const coin = route.params?.coin ?? 'USDT'
  return (
    <ForOneUser>
      <SendForm key={coin} firstCoin={coin} />
    </ForOneUser>
  )
}

/**
 * The hook runs inside this observer's render, so MobX data that useSend reads there, such as an
 * observable balance, renders the form again when it changes.
 */
const SendForm = observer(({ firstCoin }: { firstCoin: string }) => {
  const { t } = useTranslation()
  // The coin only seeds the state of useSend; a changed prop alone would do nothing without the
  // key in Send. A coin picked in the form changes that state instead, and the receiver, remark
  // and amount stay.
  const form = useSend(firstCoin)
  return (
    <FormPage
      title={t('assets.send.1')}
      isHeld={form.isSending}
      footer={
        <FlatButton
          primary
          title={t('assets.send.1')}
          disabled={!form.canSubmit}
          loading={form.isSending}
          onPress={form.submit}
        />
      }
    >
      <CoinHeader coin={form.currency} fullName={form.fullName} />
      <SelectWithdrawCoinDropdown
        label={t('assets.deposit.crypto')}
        coin={form.currency}
        filter="transferAble"
        onChange={form.setCurrency}
      />
      <TextField
        label={t('assets.send.3')}
        placeholder={t('assets.send.4')}
        value={form.subName}
        onChangeText={form.setSubName}
      />
      <TextField
        label={t('assets.send.5')}
        placeholder={t('assets.send.6')}
        value={form.remark}
        onChangeText={form.setRemark}
      />
      <AmountField
        label={t('assets.send.7')}
        aside={`${t('assets.send.9')}: ${form.available}`}
        placeholder={t('assets.send.amountPlaceholder')}
        value={form.money}
        onChangeText={form.onChangeAmount}
        onMax={form.setMax}
      />
      <Divider />
      <FigureRow label={t('assets.send.minAmount')} value={form.minimum} />
      <Notes lines={[t('assets.send.12')]} />
    </FormPage>
  )
})
