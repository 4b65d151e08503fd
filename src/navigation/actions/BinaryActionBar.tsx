/*
 * Puts a positions button and two side buttons under the binary product page. A side button opens
 * the form in the live Panel, turns BinaryPanel to its trade page and then stores the chosen
 * direction in SheetOptions.
 */
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { Icon, type IconName } from '@/assets/Icon'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { DOWN, SheetOptions, UP } from '@/trade/binary/SheetOptions'
import { Binary, BinaryPanel } from '@/trade/sheet/panels/BinaryPanel'
import { Modal, Panel } from '@/trade/sheet/panels/Panel'
import { ActionBar } from './ActionBar'
import { PositionsAction } from './PositionsAction'
import { SideAction } from './SideAction'

/** Bets on the next round, up or down. */
export function BinaryActionBar() {
  const { t } = useTranslation()
  // The label doubles as the button's accessible name, because an icon with text replaces the
  // plain title.
  const side = (label: string, icon: IconName, index: number) => (
    <SideAction
      label={label}
      icon={
        <View style={styles.side}>
          <Icon name={icon} size={14} color={colors.lightText} />
          <Text style={styles.text}>{label}</Text>
        </View>
      }
      onPress={() => {
        Panel.showForm(Modal.TYPE_BINARY)
        // The panel may have been left on its settings, so showing the form isn't enough.
        BinaryPanel.setPanelFunction(Binary.PANEL_TRADE)
        SheetOptions.setBtnIndex(index)
      }}
    />
  )
  // The narrow positions button takes just its own width, and Up and Down share the rest equally.
  return (
    <ActionBar>
      <PositionsAction kind="binary" isNarrow onTouch={() => Panel.setVisible(true)} />
      {side(t('tradeSheet.btn.up'), 'fa-solid fa-up', UP)}
      {side(t('tradeSheet.btn.down'), 'fa-solid fa-down', DOWN)}
    </ActionBar>
  )
}

/**
 * Declared below the component, which reads them when it renders and not while the module loads.
 */
const { colors, guide } = appTheme
const styles = StyleSheet.create({
  side: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { fontSize: guide.fontSize.M, color: colors.lightText },
})
