/*
 * Lets the user add money to an open position from a sheet of its own. The exported component
 * decides from the shared `SheetPosition` store whether there is anything to show, and mounts the
 * inner dialog only then. The text, the hint, the preview rows and the sending state come from
 * `useAddMarginDialog`; this code draws them and passes the user's input back. Closing goes
 * through the hook too, whether it comes from the header or from the sheet.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { useAnimatedSheet } from '@/components/sheets/useAnimatedSheet'
import { Text } from '@/components/text/Text'
import { useKeyboardHeight } from '@/components/useKeyboardHeight'
import { appTheme } from '@/core/theme/appTheme'
import type { Position } from '@/models/margin/trades'
import { DetailRow } from '../shared/DetailRow'
import { FieldNote } from '../shared/form/FieldNote'
import { NumberField } from '../shared/form/NumberField'
import { popupWindow } from '../shared/popupWindow'
import { FooterBar } from '../shared/sheet/FooterBar'
import { SheetBody } from '../shared/sheet/SheetBody'
import { SheetButton } from '../shared/sheet/SheetButton'
import { SheetHeader } from '../shared/sheet/SheetHeader'
import { useTradeMode } from '../shared/TradeMode'
import { tradeTitle } from './marginTexts'
import { OrderLeverageSheet } from './order/OrderLeverageSheet'
import { useAddMarginDialog } from './useMarginAddMarginDialog'

const { colors } = appTheme
const height = 425

/**
 * A component apart, because its hooks need a real position and hooks cannot be called
 * conditionally. It unmounts when the dialog closes, so state held by its hooks does not carry
 * over to the next opening.
 */
const OpenDialog = observer(({ position }: { position: Position }) => {
  const { t } = useTranslation()
  const dialog = useAddMarginDialog(position)
  // Takes the component out of the result and spreads the rest onto it as props. `visible` is
  // constantly true, since this code is mounted only while the dialog is wanted.
  const { AnimatedSheet, ...slide } = useAnimatedSheet({
    visible: true,
    height,
    handleClose: dialog.handleCloseClick,
  })
  return (
    <AnimatedSheet visible {...slide} keyboardHeight={useKeyboardHeight()}>
      <View style={styles.box}>
        <SheetHeader onClose={dialog.handleCloseClick}>
          <PressableOpacity style={styles.product} onPress={dialog.handleDrawerOpen}>
            <Text style={styles.pair}>{tradeTitle(position)}</Text>
            <View style={styles.divider} />
            <Text style={styles.kind}>{t('tradeSheet.margin.addMargin')}</Text>
          </PressableOpacity>
        </SheetHeader>
        <SheetBody>
          <NumberField
            label={t('tradeSheet.contract.marginUSDT')}
            value={dialog.text}
            placeholder={t('trade.type.2')}
            onChangeText={dialog.handleAmountTotalChange}
            onFocus={dialog.handleInputFocus}
          />
          <FieldNote text={dialog.hint} />
          <View style={styles.rows}>
            {dialog.rows.map((row) => (
              <DetailRow key={row.label} {...row} />
            ))}
          </View>
        </SheetBody>
        <FooterBar>
          <SheetButton
            title={t('tradeSheet.btn.confirmText')}
            disabled={dialog.isExceeded}
            isSending={dialog.isSending}
            onPress={dialog.handleConfirm}
          />
        </FooterBar>
      </View>
      <OrderLeverageSheet />
    </AnimatedSheet>
  )
})

/** Raises the margin of the selected position, and previews its figures while the user types. */
export const MarginAddMarginDialog = observer(() => {
  const { SheetPosition, isDemo } = useTradeMode()
  // Three things can keep the dialog away: the flag is down, the money is simulated, or no
  // position is selected. In each case `position` is empty and nothing is mounted.
  const position = SheetPosition.isShowMarginAddMarginDialog && !isDemo ? SheetPosition.positionOrder : null
  return position && <OpenDialog position={position} />
})

/**
 * `flexShrink` lets the box become lower than its content when the sheet has less room.
 */
const styles = StyleSheet.create({
  box: { ...popupWindow.surface, flexShrink: 1 },
  product: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 44 },
  pair: { fontSize: 16, fontWeight: '600' },
  divider: { width: 1, height: 12, backgroundColor: colors.grey7 },
  kind: { fontSize: 13, color: colors.grey8 },
  rows: { marginTop: 4, paddingTop: 6, borderTopWidth: 1, borderTopColor: colors.grey4 },
})
