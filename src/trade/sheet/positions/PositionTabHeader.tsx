/*
 * Draws the header of the positions sheet, with a tab for each kind of product on offer and
 * buttons for full height, the wallet strip and closing. The hook reads the stores of the current
 * trade mode while rendering, so the observer redraws when they change, and its handlers write
 * back to those stores. No selection is kept here: the tab index is worked out from
 * `PositionPanel.panelType` at each render.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Svgs } from '@/assets/Svgs'
import { Tab } from '@/components/bars/Tab'
import { Svg } from '@/components/pictures/Svg'
import { appTheme } from '@/core/theme/appTheme'
import { DemoBadge } from '../../demo/DemoBadge'
import { IconButton } from '../../shared/IconButton'
import { SheetHeader } from '../../shared/sheet/SheetHeader'
import { useTradeMode } from '../../shared/TradeMode'
import { Position } from '../panels/PositionPanel'
import { offeredProducts } from './offeredProducts'

const { colors, guide } = appTheme

/**
 * A `panelType` without a tab makes `findIndex` return -1, which `Math.max` raises to 0, so the
 * first tab is then marked.
 */
function useTabHeader() {
  const { Panel, PositionPanel, SheetPosition, isDemo } = useTradeMode()
  // The demo keeps only the margin tab, so the list has one entry there, or none when margin is
  // disabled.
  const tabs = offeredProducts().filter(({ value }) => !isDemo || value === Position.TYPE_MARGIN)
  const { isFullHeight, walletVisible, isWalletOpen } = SheetPosition
  return {
    tabs,
    tabIndex: Math.max(
      0,
      tabs.findIndex(({ value }) => value === PositionPanel.panelType),
    ),
    isFullHeight,
    walletVisible,
    isWalletOpen,
    // The index counts the filtered tabs and is not a product type. With binary disabled, index 1
    // is spot. An index without a tab is ignored.
    handleTabChange(index: number) {
      const tab = tabs[index]
      if (tab) PositionPanel.setProduct(tab.value)
    },
    handleExpand() {
      SheetPosition.toggleFullHeight()
      // Read from the store again, because the destructured `isFullHeight` still holds the value
      // from before the toggle. The nudge is for leaving full height only.
      if (!SheetPosition.isFullHeight) SheetPosition.nudgePage()
    },
    handleWalletPress: () => SheetPosition.setWalletFlag(!isWalletOpen),
    handleClose() {
      Panel.setVisible(false)
      Panel.setProduct(null)
      SheetPosition.nudgePage()
    },
  }
}

const tint = (isOn: boolean) => (isOn ? colors.secondary : colors.grey8)

/** The kinds of product as tabs, and the buttons for full height, the wallet strip and closing. */
export const PositionTabHeader = observer(() => {
  const { t } = useTranslation()
  const header = useTabHeader()
  const actions = (
    <>
      <DemoBadge />
      <IconButton
        label={t('tradeSheet.controls.fullHeight')}
        icon="fa-regular fa-expand"
        color={tint(header.isFullHeight)}
        onPress={header.handleExpand}
      />
      {header.walletVisible && (
        <IconButton
          label={t('tradeSheet.controls.wallet')}
          icon={
            <Svg source={Svgs.sheet.wallet} width={19} adaptive={false} stroke={tint(header.isWalletOpen)} />
          }
          onPress={header.handleWalletPress}
        />
      )}
    </>
  )
  return (
    <SheetHeader actions={actions} onClose={header.handleClose}>
      <Tab
        value={header.tabIndex}
        disabledSetIndexOnPress
        startsAtSelected
        gap={14}
        height={guide.space.mainTitle - 1}
        outerStyle={styles.tabs}
        textStyle={styles.text}
        textStyleWrap={styles.label}
        onChange={header.handleTabChange}
      >
        {header.tabs.map(({ value, text }) => (
          <Tab.Item key={value}>{t(text)}</Tab.Item>
        ))}
      </Tab>
    </SheetHeader>
  )
})

const styles = StyleSheet.create({
  tabs: { flex: 1 },
  text: { fontSize: guide.fontSize.L },
  label: { paddingBottom: 9 },
})
