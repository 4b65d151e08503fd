import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/assets/Icon'
import { DoubleTapShield } from '@/components/press/DoubleTapShield'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { steady } from '@/components/steady'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { popupWindow } from '../popupWindow'
import { sheetEdge } from '../sheet/sheetEdge'
import { FieldSwitch, switchSlop } from './FieldSwitch'

const { colors } = appTheme

type Props = {
  label: string
  leverage: string
  marginType: string
  /** The account's terms are being changed. */
  isSending?: boolean
  onLeveragePress: () => void
  onMarginTypePress?: () => void
}

/**
 * The exchange soon answers: the second tap of a double tap would switch the account back, or ask again. An error that comes
 * or goes below moves the switch under a finger that is on its way to another one.
 */
const SwitchShield = observer(({ renewOn }: { renewOn: string }) => (
  <DoubleTapShield renewOn={`${renewOn} ${sheetEdge.height}`} slop={switchSlop} />
))

/** The leverage, which opens its sheet, beside the switch between cross and isolated margin. */
export const LeverageRow = steady(
  ({ label, leverage, marginType, isSending, onLeveragePress, onMarginTypePress }: Props) => (
    <View style={styles.row}>
      <PressableOpacity
        accessibilityLabel={`${label} ${leverage}`}
        style={styles.leverage}
        onPress={() => onLeveragePress()}
      >
        <Icon name="fa-regular fa-minus" size={14} color={colors.grey8} />
        <View style={styles.middle}>
          <Text style={styles.label}>{label}</Text>
          <Text style={styles.figure}>{leverage}</Text>
        </View>
        <Icon name="fa-regular fa-plus" size={14} color={colors.grey8} />
      </PressableOpacity>
      <View>
        <FieldSwitch text={marginType} style={styles.marginType} onPress={onMarginTypePress} />
        <SwitchShield renewOn={`${marginType} ${isSending}`} />
      </View>
    </View>
  ),
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: popupWindow.gap },
  leverage: {
    ...popupWindow.box,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
  },
  middle: { flex: 1, alignItems: 'center' },
  label: { fontSize: 10, lineHeight: 13, color: colors.grey8 },
  figure: { fontSize: 15, lineHeight: 20, fontWeight: '500', fontVariant: ['tabular-nums'] },
  marginType: { ...popupWindow.box, minWidth: 97, paddingHorizontal: 12 },
})
