/*
 * Lays out what `useDeposit` returns and keeps no state of its own. The card holds the choice of
 * chain, the QR code and the address; the minimum and, where there is one, the memo follow under
 * it. Until an address is there the footer buttons are disabled, and the code is faded or replaced
 * by a retry. The `card` ref links the page to the hook: the view that carries it is the one that
 * `saveAddress` and `shareAddress` turn into a picture.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { LoadFailed } from '@/components/lists/LoadFailed'
import { QrCode } from '@/components/pictures/QrCode'
import { FlatButton, Text } from '@/components/uiKit'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { SelectChainDropdown } from '../chains/SelectChainDropdown'
import { FigureRow } from '../form/FigureRow'
import { FormPage } from '../form/FormPage'
import { walletStyles } from '../walletStyles'
import { CopyRow } from './CopyRow'
import { useDeposit } from './useDeposit'

/**
 * Drawn as the QR code until the address has come, so that the code keeps its place and the page
 * doesn't jump when it does.
 */
const noAddress = ' '

/** Where to send a coin from an outside wallet. */
export const Deposit = observer(({ route }: ScreenProps<'depositPage'>) => {
  const { t } = useTranslation()
  // Opened without params, the page is for USDT.
  const coin = route.params?.coin ?? 'USDT'
  const { card, ...deposit } = useDeposit(coin)
  const title = t('assets.deposit.addressTitle', { currency: coin })
  // Used twice: as the visible warning and as the label of the memo's row, which names that row
  // for screen readers.
  const memoWarning = t('assets.deposit.commentWarning')
  // `collapsable={false}` keeps the card a native view of its own. Android may otherwise flatten a
  // view that only does layout, and there would be nothing to take the picture of. The memo is
  // compared with undefined, so an empty one still gets its warning and a row with dashes.
  return (
    <FormPage
      title={`${t('assets.deposit.title')} ${coin}`}
      footer={
        <View style={walletStyles.row}>
          <FlatButton
            rise
            type="outline"
            title={t('assets.deposit.savePicture')}
            disabled={!deposit.address}
            containerStyle={walletStyles.fill}
            onPress={deposit.saveAddress}
          />
          <FlatButton
            rise
            title={t('assets.deposit.shareAddress')}
            disabled={!deposit.address}
            containerStyle={walletStyles.fill}
            onPress={deposit.shareAddress}
          />
        </View>
      }
    >
      <View ref={card} collapsable={false} style={styles.card}>
        <SelectChainDropdown network={deposit.network} onChange={deposit.onChangeNetwork} />
        <Text style={styles.title}>{title}</Text>
        {deposit.hasFailed ? (
          <LoadFailed onRetry={deposit.loadAddress} />
        ) : (
          <View style={styles.code}>
            <View style={!deposit.address && styles.faded}>
              <QrCode value={deposit.address ?? noAddress} size={Screen.w(186)} quietZone={10} />
            </View>
            {deposit.isLoading && <ActivityIndicator style={StyleSheet.absoluteFill} color={colors.black} />}
          </View>
        )}
        <CopyRow label={title} text={deposit.address} onCopy={deposit.copyToClipboard} />
      </View>
      <FigureRow label={t('assets.deposit.minDeposit')} value={deposit.minimum} />
      {deposit.memo !== undefined && (
        <View style={styles.memo}>
          <Text style={styles.warning}>{memoWarning}</Text>
          <CopyRow label={memoWarning} text={deposit.memo} onCopy={deposit.copyToClipboard} />
        </View>
      )}
    </FormPage>
  )
})

/**
 * The component reads this only when it renders, but the styles below need it while the module
 * loads, so it has to stay above them.
 */
const { colors } = appTheme
/**
 * The card's side margins of -20 and its padding of 20 cancel out: the background reaches 20
 * further on both sides, while the content stays in line with the rest of the page. The same holds
 * for 12 at the bottom. At the top -8 and 12 leave the content 4 lower.
 */
const styles = StyleSheet.create({
  // The saved picture shows only the card, so the card has its own background and margins.
  card: {
    gap: 20,
    marginTop: -8,
    marginHorizontal: -20,
    marginBottom: -12,
    paddingVertical: 12,
    paddingHorizontal: 20,
    backgroundColor: colors.background,
  },
  title: { marginTop: 12, textAlign: 'center', fontSize: 16, fontWeight: '500' },
  code: { alignSelf: 'center', marginBottom: 8 },
  faded: { opacity: 0.06 },
  memo: { gap: 8 },
  warning: { fontSize: 12, color: colors.fall0 },
})
