/*
 * Draws the withdrawal page and leaves input, checks and sending to `useWithdraw`. The outer
 * component reads the coin from the route and mounts the form under it as key. The form passes the
 * hook's values down to the fields and their changes back up through the hook's setters, so the
 * fields and the request work on the same state. Only two things are kept here, whether the
 * address book is open and whether the tag is readable. The book lies beside the page in its own
 * sheet and returns its choice through `onChangeAddressBook`.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard, StyleSheet, View } from 'react-native'
import { ForOneUser } from '@/components/ForOneUser'
import { EyeIcon } from '@/components/inputs/EyeIcon'
import { ownSecret } from '@/components/inputs/ownSecret'
import { BottomSheet } from '@/components/sheetKit'
import { Divider, FlatButton, PressableOpacity, Svg, Svgs } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { SelectChainDropdown } from '../chains/SelectChainDropdown'
import { AddressField } from '../form/AddressField'
import { FigureRow } from '../form/FigureRow'
import { FormPage } from '../form/FormPage'
import { Notes } from '../form/Notes'
import { TextField } from '../form/TextField'
import { AmountField } from '../outgoing/AmountField'
import { CoinHeader } from '../outgoing/CoinHeader'
import { reach } from '../walletStyles'
import { AddressModal } from './AddressModal'
import { useWithdraw } from './useWithdraw'

/** Sends a coin to an address outside the exchange. A link to another coin gets an empty form. */
export function Withdraw({ route }: ScreenProps<'withdrawPage'>) {
  // A route without params still opens the form, for USDT. `configName` may stay undefined and is
  // only handed on to the address book.
  const { coin = 'USDT', configName } = route.params ?? {}
  // The key makes React mount a new form when the coin changes. Without it, an address and amount
  // entered for USDT would still stand there for XRP.
  return (
    <ForOneUser>
      <WithdrawForm key={coin} coin={coin} configName={configName} />
    </ForOneUser>
  )
}

/**
 * The hook reads the wallet and the user during this render, so the observer draws again when
 * their observable data changes.
 */
const WithdrawForm = observer(({ coin, configName }: { coin: string; configName?: string }) => {
  const { t } = useTranslation()
  // Until the chains are known `form.chain` is undefined: the tag field is absent and the button
  // stays disabled.
  const form = useWithdraw(coin)
  const [isBookOpen, setIsBookOpen] = useState(false)
  // Kept above the tag field, which comes and goes with the chain, so the choice survives a switch
  // to a chain without a tag and back.
  const [isTagShown, setIsTagShown] = useState(false)
  const openBook = () => {
    // The address field may still have the focus, and the keyboard would otherwise share the
    // screen with the sheet.
    Keyboard.dismiss()
    setIsBookOpen(true)
  }
  return (
    <>
      <FormPage
        title={t('assets.withdraw.1')}
        isHeld={form.isSending}
        action={
          <PressableOpacity accessibilityLabel={t('assets.withdraw.3')} hitSlop={reach} onPress={openBook}>
            <Svg source={Svgs.assets.cloneLine} width={22} stroke={appTheme.colors.black} />
          </PressableOpacity>
        }
        footer={
          <FlatButton
            rise
            title={t('assets.withdraw.1')}
            disabled={!form.canSubmit}
            loading={form.isSending}
            onPress={form.submit}
          />
        }
      >
        <CoinHeader coin={coin} fullName={form.fullName} />
        <SelectChainDropdown network={form.network} />
        <AddressField
          label={t('assets.withdraw.2')}
          placeholder={t('assets.withdraw.4')}
          value={form.address}
          onChangeText={form.setAddress}
        />
        <TextField
          label={t('assets.withdraw.5')}
          placeholder={t('assets.withdraw.6')}
          value={form.note}
          onChangeText={form.setNote}
        />
        <AmountField
          label={t('assets.withdraw.7')}
          aside={`${t('assets.withdraw.8')}: ${form.available}`}
          placeholder={t('assets.withdraw.amountPlaceholder')}
          value={form.amount}
          onChangeText={form.onChangeAmount}
          onMax={form.setMax}
        />
        {form.chain?.withdrawTag && (
          <TextField
            label={t('assets.withdraw.20')}
            placeholder={t('assets.withdraw.21')}
            secureTextEntry={!isTagShown}
            autoComplete={ownSecret}
            value={form.tag}
            onChangeText={form.setTag}
            control={
              <View style={styles.eye}>
                <EyeIcon isShown={isTagShown} onPress={() => setIsTagShown(!isTagShown)} />
              </View>
            }
          />
        )}
        <Divider />
        <FigureRow label={t('assets.withdraw.9')} value={form.fee} />
        <FigureRow label={t('assets.withdraw.minAmount')} value={form.minimum} />
        <Notes
          title={t('assets.withdraw.11')}
          lines={[t('assets.withdraw.tip2'), t('assets.withdraw.tip3')]}
        />
      </FormPage>
      <BottomSheet
        title={t('assets.withdraw.19')}
        isVisible={isBookOpen}
        close={() => setIsBookOpen(false)}
        disabledConentPressable
        style={{ height: Screen.w(400) }}
      >
        <AddressModal
          loader={form.bookLoader}
          entries={form.savedAddresses}
          configName={configName}
          address={form.address}
          tag={form.tag}
          onSelect={(entry) => {
            // Address and tag are set in one step, so the form never holds the new address with
            // the old tag.
            form.onChangeAddressBook(entry)
            setIsBookOpen(false)
          }}
        />
      </BottomSheet>
    </>
  )
})

// The eye has a margin of its own.
const styles = StyleSheet.create({ eye: { marginRight: -Screen.w(20) } })
