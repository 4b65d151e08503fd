/*
 * Joins three sources for the coin named in the route: the wallet's record gives the balance,
 * `useCoinActions` the button handlers and the state of the withdraw sheet, and `useCoinRecords`
 * the paged list. The record is looked up on each render of an observer, so a changed balance
 * reaches the screen without a call from here. The Withdraw button and the sheet at the bottom
 * meet only through `actions`: the handler sets the state that `actions.sheet` hands to the sheet.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { BalanceView } from '@/components/balance/BalanceView'
import { ButtonsView } from '@/components/balance/ButtonsView'
import { PagedListView } from '@/components/lists/PagedListView'
import { MyTitleBar } from '@/components/sheetKit'
import { Divider, Svgs, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { coinDigits } from '@/core/trading/coinDigits'
import { WithdrawSheet } from '@/home/header/WithdrawSheet'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { coinOf } from '../coinOf'
import { walletStyles } from '../walletStyles'
import { balanceFigures } from './balanceFigures'
import { RecordRow } from './RecordRow'
import { useCoinActions } from './useCoinActions'
import { recordKey, useCoinRecords } from './useCoinRecords'

const icons = Svgs.assets.color2

/** One coin of the spot wallet: its balance, what can be done with it, its deposits and withdrawals. */
export const Currency = observer(({ route }: ScreenProps<'currencyPage'>) => {
  const { t } = useTranslation()
  // The params may be missing altogether, and the page then shows USDT. `configName` has no
  // default and is passed on as it is.
  const { coin = 'USDT', configName } = route.params ?? {}
  const actions = useCoinActions(coin, configName)
  const records = useCoinRecords(coin)
  const digits = coinDigits(coin)
  const record = coinOf(coin)
  // Only a missing amount counts as unknown. A balance of 0 is known and is shown as 0.
  const isUnknown = record?.money === undefined
  // With no record the figures are worked out from an empty object and come out as zeros. They
  // must not pass for a real balance, so `isLoading` and `legend` below mark them as unknown.
  const { total, available, frozen } = balanceFigures(record ?? {}, digits)
  // Replaces the amount alone; the percentage stays a number, as `balanceFigures` made it.
  const legend = (part: typeof available) => (isUnknown ? { ...part, value: '--' } : part)
  return (
    <View style={walletStyles.page}>
      <MyTitleBar title={t('assets.currency.title', { coin })} />
      <BalanceView
        style={styles.balance}
        data={{
          title: t('assets.currency.7'),
          isLoading: isUnknown,
          coin,
          equity: total,
          equityPrecision: digits,
          chartData: [
            { ...legend(available), text: t('assets.currency.available'), color: colors.rise0, layer: 0 },
            { ...legend(frozen), text: t('assets.currency.forzen'), color: colors.yellow, layer: 0 },
          ],
        }}
      />
      <ButtonsView
        style={styles.buttons}
        items={[
          {
            source: icons.withdraw,
            sourceWidth: 20,
            text: t('assets.currency.6'),
            handlePress: actions.handleWithdraw,
          },
          {
            source: icons.deposit,
            sourceWidth: 20,
            text: t('assets.currency.5'),
            handlePress: actions.handleDeposit,
          },
          {
            source: icons.trade,
            sourceWidth: 22,
            text: t('assets.currency.trade'),
            handlePress: actions.handleTrade,
          },
          {
            source: icons.info,
            sourceWidth: 22,
            text: t('assets.currency.info'),
            handlePress: actions.handleInfo,
          },
        ]}
      />
      <View style={styles.heads}>
        <Text style={[walletStyles.caption, styles.timeHead]}>{t('assets.currency.13')}</Text>
        <Text style={[walletStyles.caption, walletStyles.fill]}>{t('assets.currency.14')}</Text>
        <Text style={walletStyles.caption}>{t('assets.currency.15')}</Text>
      </View>
      <Divider />
      <PagedListView
        list={records}
        canRefresh={false}
        scrollEnabled={records.rows.length > 0}
        keyExtractor={recordKey}
        renderItem={({ item }) => <RecordRow record={item} coin={coin} />}
      />
      <WithdrawSheet {...actions.sheet} coin={coin} configName={configName} />
    </View>
  )
})

/**
 * Stands below the component that uses it, which works because the component's body runs only
 * after the whole module has been evaluated. Code that runs at load time can't read it from above
 * this line.
 */
const { colors } = appTheme
/**
 * The side padding of 20 and the 25% of the time heading match the row and time styles in
 * `RecordRow`. Change them together, or the headings no longer stand over their columns.
 */
const styles = StyleSheet.create({
  balance: { paddingTop: 8, paddingBottom: 0, paddingLeft: 20 },
  buttons: { alignItems: 'center', height: 80, margin: 20 },
  heads: { flexDirection: 'row', paddingBottom: 8, paddingHorizontal: 20 },
  timeHead: { width: '25%' },
})
