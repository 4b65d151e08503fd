/*
 * Shows the USDT balance above the user's bets and makes it a way to the transfer page. The
 * balance is read from the account while rendering, so the observer redraws it when it changes. A
 * press first puts the panel away, after noting whether it was open, and then navigates.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { CoinLogo } from '@/components/pictures/CoinLogo'
import { Underline } from '@/components/pictures/Underline'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { figure } from '@/core/numbers/figure'
import { appTheme } from '@/core/theme/appTheme'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { account } from '@/models/margin/account'
import { navigator } from '@/navigation/route/navigator'
import { popupWindow } from '../../shared/popupWindow'
import { Panel } from '../../sheet/panels/Panel'

const { colors, guide } = appTheme
/**
 * Enlarges the touch area around the small balance text without changing the layout.
 */
const reach = { top: 14, bottom: 14, left: 12, right: 12 }

function handleTransfer() {
  // The current visibility must be saved before the next line hides the panel, or the saved value
  // would always be false.
  Panel.setPrevVisible(Panel.visible)
  Panel.setVisible(false)
  // The coin and both account settings are passed along, so the transfer page receives them with
  // the navigation.
  navigator.navigate('transferPage', { coin: 'USDT', defAcc: TRANSFER_ACCOUNT_TYPE.MARGIN, isToSpot: true })
}

/** The balance that bets are paid from; a press on it leads to a transfer. */
export const BinaryPositionHeader = observer(() => {
  const { t } = useTranslation()
  // The same text is drawn and put into the accessibility label, which adds the word for transfer
  // because the number alone does not tell what a press does.
  const balance = figure(account.spotMoney, { digits: account.usdtScale })
  return (
    <View style={styles.bar}>
      <Text style={styles.coin}>USDT</Text>
      <PressableOpacity
        accessibilityLabel={`${balance}, ${t('tradeSheet.fundsSheet.transferText')}`}
        hitSlop={reach}
        onPress={handleTransfer}
      >
        <Text style={styles.balance}>{balance}</Text>
        <Underline />
      </PressableOpacity>
      <CoinLogo code="USDT" size={12} />
    </View>
  )
})

/**
 * Tabular digits have equal widths, so the balance does not jitter sideways as its digits change.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: guide.space.subTitle,
    paddingHorizontal: popupWindow.gutter,
  },
  coin: { flex: 1, fontSize: 12, color: colors.yellow },
  balance: { fontSize: 12, color: colors.grey5, fontVariant: ['tabular-nums'] },
})
