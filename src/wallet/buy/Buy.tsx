/*
 * Lays out the purchase form: a figure entered as amount or quantity, a hint, a slider over the
 * same figure, the chosen provider and its notes. The figures, checks and orders come from useBuy;
 * the code here turns its state into fields and passes the presses back. The buy button leads
 * through handleBuy, which may open a sheet instead of ordering, and the name sheet then calls
 * purchase itself. A single value names the open sheet, so two can't be open at once.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Icon } from '@/assets/Icon'
import { ForOneUser } from '@/components/ForOneUser'
import { FlatButton, PressableOpacity, Slider, Svg, Svgs, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { Awaited } from '../form/Awaited'
import { FormPage } from '../form/FormPage'
import { Notes } from '../form/Notes'
import { reach, walletStyles } from '../walletStyles'
import { EntryField } from './EntryField'
import { ProviderRow } from './ProviderRow'
import { FullNameSheet } from './sheets/FullNameSheet'
import { RequirementsSheet } from './sheets/RequirementsSheet'
import { SelectFiatModal } from './sheets/SelectFiatModal'
import { type BuyParams, useBuy } from './useBuy'

/** Buys a coin with fiat money through an outside provider. A link to another purchase gets an empty form. */
export function Buy({ route }: ScreenProps<'buyPage'>) {
  const { coin = 'USDT', configName, fait, method } = route.params ?? {}
  // A change of coin, fiat or provider changes the key, and React then discards the old form with
  // its typed figure and open sheet. Going from USDT to ETH without other parameters turns "USDT
  // undefined undefined" into "ETH undefined undefined". The configName is not part of the key, so
  // a change of it alone keeps the form.
  return (
    <ForOneUser>
      <BuyForm
        key={`${coin} ${fait} ${method}`}
        coin={coin}
        configName={configName}
        fait={fait}
        method={method}
      />
    </ForOneUser>
  )
}

const BuyForm = observer((params: BuyParams) => {
  const { t } = useTranslation()
  // The three names taken out are used on their own below; the rest stays together as form.
  const { config, openSheet, hideModal, ...form } = useBuy(params)
  const title = `${t('assets.buy.1')} ${params.coin}`
  // Names the current mode and also labels the field and the slider, so their accessible names
  // change with it, as between "By Amount" and "By Quantity".
  const modeName = t(`assets.buy.${form.mode}`)
  // A pending verification disables the button even when canBuy is true, and the same loader is
  // shown at the end of the page, so the user sees what is being waited for. The field may take
  // the focus only with a provider known and no sheet open; otherwise the keyboard could rise over
  // a sheet. The slider needs numbers while the form keeps its figures for the fields, hence the
  // conversions. The unit can be pressed in amount mode alone, where it is the fiat currency.
  return (
    <>
      <FormPage
        title={title}
        action={
          <PressableOpacity style={styles.mode} hitSlop={reach} onPress={form.changeType}>
            <Svg source={Svgs.assets.change} width={12} stroke={colors.primary} />
            <Text style={styles.modeName}>{modeName}</Text>
          </PressableOpacity>
        }
        footer={
          <FlatButton
            rise
            title={title}
            disabled={!form.canBuy || !!form.verification}
            loading={form.isSending}
            onPress={form.handleBuy}
          />
        }
      >
        <EntryField
          label={modeName}
          value={form.entry}
          unit={form.unit}
          takesFocus={!!config && !openSheet}
          onChangeText={form.handleEntryChange}
          onUnitPress={form.isByAmount ? form.showFiatPicker : undefined}
        />
        <Text style={[walletStyles.figure, styles.hint, form.isHintError && styles.error]}>{form.hint}</Text>
        <Slider
          accessibilityLabel={modeName}
          style={styles.slider}
          height={32}
          thumbSize={18}
          step={0.01}
          originMin={Number(form.min)}
          minimumValue={Number(form.min)}
          maximumValue={Number(form.sliderMax)}
          value={Number(form.entry)}
          minimumTrackTintColor={colors.rise0}
          maximumTrackTintColor={colors.grey4}
          thumbTintColor={colors.rise0}
          onValueChange={form.handleSlide}
          onTouchStart={form.handleSlideStart}
        />
        {config && (
          <>
            <ProviderRow
              method={config}
              coin={params.coin}
              fiat={form.fiat}
              isBest={form.isBest}
              mark={<Icon name="fa-solid fa-chevron-right" size={12} color={colors.grey5} />}
              onPress={form.showProviders}
            />
            <Notes lines={form.notes} />
          </>
        )}
        <Awaited label={t('assets.buy.paymentMethodTitle')} loader={form.awaited} />
        <Awaited label={t('assets.buy.chippayVerificationTitle')} loader={form.verification} />
      </FormPage>
      <SelectFiatModal
        fait={params.fait}
        visible={openSheet === 'fiat'}
        close={hideModal}
        onChange={form.onChangeFiat}
      />
      <RequirementsSheet {...form.verified} visible={openSheet === 'requirements'} onClose={hideModal} />
      <FullNameSheet
        visible={openSheet === 'name'}
        isSending={form.isSending}
        onConfirm={form.purchase}
        onClose={hideModal}
      />
    </>
  )
})

const { colors } = appTheme
/**
 * The negative margin of the hint draws it closer to the figure above, against the spacing of the
 * page.
 */
const styles = StyleSheet.create({
  mode: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  modeName: { color: colors.primary },
  hint: { marginTop: -12, textAlign: 'center', fontSize: 15, color: colors.grey5 },
  error: { color: '#FF5555' },
  slider: { marginVertical: 12 },
})
