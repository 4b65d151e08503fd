/*
 * Shows a sheet with three ways to get funds, each leading to a page of its own. The rows are
 * drawn from one table, which holds the icon, the name used for the texts and the function that
 * navigates. A press goes through `handleWay`, which clears the screen first and then calls that
 * function.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { useAnimatedSheet } from '@/components/sheets/useAnimatedSheet'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { navigator } from '@/navigation/route/navigator'
import { Panel } from '../../sheet/panels/Panel'
import { popupWindow } from '../popupWindow'

const { colors } = appTheme
/**
 * Used for both the sheet and the box in it, so they stay equal. Three rows of 66 take 198 and
 * leave 68 for the title; a fourth row would not fit.
 */
const height = 266
const usdt = { coin: 'USDT', configName: 'USDT' }
const icons = Svgs.home.new

/**
 * `name` is part of the translation keys, such as `tradeSheet.fundsSheet.BuyText`, so its capitals
 * matter. It is also the React key and must be unique.
 */
const fundingOptions = [
  { name: 'deposit', icon: icons.deposit, size: 30, open: () => navigator.navigate('depositPage', usdt) },
  {
    name: 'transfer',
    icon: icons.transfer,
    size: 23,
    // The orders of this sheet's products are paid from spot.
    open: () =>
      navigator.navigate('transferPage', {
        coin: usdt.coin,
        defAcc: TRANSFER_ACCOUNT_TYPE.MARGIN,
        isToSpot: true,
      }),
  },
  { name: 'Buy', icon: icons.buyCrypto, size: 30, open: () => navigator.navigate('buyPage', usdt) },
] as const

/**
 * A component of its own, mounted only while the sheet is visible: its hooks don't run for a
 * closed sheet, and `visible` can be a constant true here.
 */
function OpenSheet({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation()
  const { AnimatedSheet, ...slide } = useAnimatedSheet({ visible: true, height, handleClose: onClose })
  // The sheet and the panel are told to close before the navigation starts, whichever way is
  // chosen.
  const handleWay = (open: () => void) => {
    onClose()
    Panel.setVisible(false)
    open()
  }
  return (
    <AnimatedSheet visible {...slide}>
      <View style={styles.box}>
        <Text accessibilityRole="header" style={styles.title}>
          {t('tradeSheet.fundsSheet.title')}
        </Text>
        {fundingOptions.map(({ name, icon, size, open }) => (
          <PressableOpacity key={name} style={styles.row} onPress={() => handleWay(open)}>
            <View style={styles.icon}>
              <Svg source={icon} height={size} adaptive={false} stroke={colors.black} />
            </View>
            <View style={styles.words}>
              <Text style={styles.text}>{t(`tradeSheet.fundsSheet.${name}Text`)}</Text>
              <Text style={styles.subText}>{t(`tradeSheet.fundsSheet.${name}SubText`)}</Text>
            </View>
            <Icon name="fa-solid fa-chevron-right" size={12} color={colors.grey8} />
          </PressableOpacity>
        ))}
      </View>
    </AnimatedSheet>
  )
}

/** Offers deposit, transfer and purchase of USDT. Each hides the trade panel. */
export const FundsSheet = ({ visible, onClose }: { visible: boolean; onClose: () => void }) =>
  visible ? <OpenSheet onClose={onClose} /> : null

const styles = StyleSheet.create({
  box: { ...popupWindow.surface, height, paddingHorizontal: popupWindow.gutter },
  title: { paddingVertical: 16, fontSize: 16, fontWeight: '600' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, height: 66 },
  icon: { width: 30, alignItems: 'center' },
  words: { flex: 1, gap: 3 },
  text: { fontSize: 15, fontWeight: '500' },
  subText: { fontSize: 12, color: colors.grey8 },
})
