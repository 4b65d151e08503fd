/*
 * Draws the foot of an order form: shortcuts to the positions and the alerts, then the two side
 * buttons, or a lone login button while nobody is logged in. The panels come from the trade mode
 * in context, and the product state and the sending guard from the kind, so one footer serves both
 * live and demo trading. A press on a side has to pass the busy check and `warnOffline` before it
 * reaches `onSide`; nothing is sent from here.
 */
import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { Icon } from '@/assets/Icon'
import { Svgs } from '@/assets/Svgs'
import { ColorTheme } from '@/components/ColorTheme'
import { Svg } from '@/components/pictures/Svg'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { CountBadge } from '@/components/text/CountBadge'
import { Text } from '@/components/text/Text'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { warnOffline } from '@/core/toasts/warnOffline'
import type { Kind, TicketKind } from '@/core/trading/kinds'
import { countAlerts } from '@/market/alerts/countAlerts'
import { findlertTabIndex } from '@/market/alerts/findlertTabIndex'
import { navigator } from '@/navigation/route/navigator'
import { Modal } from '../../sheet/panels/Panel'
import { useTradeMode } from '../TradeMode'
import { useTradeKind } from '../tradeKinds'
import { FooterBar } from './FooterBar'
import { SheetButton } from './SheetButton'

const { colors } = appTheme

type ShortcutProps = { label: string; count?: number; onPress: () => void; children: ReactNode }

/**
 * The count defaults to 0, and a badge needs more than 0, so a shortcut without a count has no
 * badge.
 */
const Shortcut = observer(({ label, count = 0, onPress, children }: ShortcutProps) => (
  <PressableOpacity accessibilityLabel={label} style={styles.shortcut} onPress={onPress}>
    {children}
    <Text numberOfLines={1} style={styles.label}>
      {label}
    </Text>
    {count > 0 && (
      <CountBadge value={count} style={[styles.badge, { backgroundColor: ColorTheme.getBgDownColor() }]} />
    )}
  </PressableOpacity>
))

type Props = {
  kind: Kind
  /** The chosen side: Buy, or Up. */
  isBuy: boolean
  /** Called with the pressed side, unless an order is being sent. */
  onSide: (isBuy: boolean) => void
  /** Called before the positions sheet opens. */
  onPositions?: () => void
}

/** The footer of an order form. A guest gets only the login button. */
export const OrderFooter = observer(({ kind, isBuy, onSide, onPositions }: Props) => {
  const { t } = useTranslation()
  const { Panel, PositionPanel, SheetPosition } = useTradeMode()
  const { type, alertTab, product, sending } = useTradeKind(kind)
  const isBet = kind === 'binary'

  // All hooks are called above this return, because React needs the same hooks in every render and
  // the login can change while the footer is mounted.
  if (!Store.login) {
    const signIn = () => navigator.navigate('loginPage')
    return (
      <FooterBar>
        <SheetButton title={t('user.login.login')} color={colors.secondary} onPress={signIn} />
      </FooterBar>
    )
  }

  // The panel is switched from the form to the positions and then given this kind's `type`, so
  // that they open on the kind of product that the form was for.
  const handlePositionClick = warnOffline(() => {
    onPositions?.()
    SheetPosition.setIsKeyBoardShow(false)
    Panel.setStopAnimate()
    Panel.setFunction(Modal.FUNC_POSITION)
    PositionPanel.setProduct(type)
  })
  const handleAlertsClick = (tab: TicketKind) => {
    // The alerts hide the form. Whoever comes back finds it again.
    Panel.setPrevVisible(true)
    navigator.navigate('alertPage', { tab: findlertTabIndex(tab) })
  }
  // A change of side turns the choice from "true BTCUSDT" into "false BTCUSDT", which renews the
  // shield over the buttons.
  return (
    // The form may have followed the page to another product.
    <FooterBar choice={`${isBuy} ${product.panel}`}>
      <Shortcut label={t('tradeSheet.btn.position')} onPress={handlePositionClick}>
        <Svg source={Svgs.product.position} width={18} adaptive={false} stroke={colors.black} />
      </Shortcut>
      {alertTab && (
        <Shortcut
          label={t('tradeSheet.btn.alerts')}
          count={countAlerts(Core.Launcher.user.user?.alertList)}
          onPress={() => handleAlertsClick(alertTab)}
        >
          <Icon name="fa-light fa-bell" size={18} color={colors.black} />
        </Shortcut>
      )}
      {[true, false].map((side) => {
        // For a bet, the second pass takes 'down', which gives the title key "tradeSheet.btn.down"
        // and the icon "fa-solid fa-down". The React key stays 'sell' either way.
        const [order, bet] = side ? (['buy', 'up'] as const) : (['sell', 'down'] as const)
        // Only the chosen side shows that it is sending, but a press on either side does nothing
        // while the guard is busy.
        return (
          <SheetButton
            key={order}
            title={t(`tradeSheet.btn.${isBet ? bet : order}`)}
            icon={isBet ? `fa-solid fa-${bet}` : undefined}
            color={side ? ColorTheme.getBgUpColor() : ColorTheme.getBgDownColor()}
            isChosen={side === isBuy}
            isOutlined={side !== isBuy}
            isSending={sending.isBusy && side === isBuy}
            isAwaiting={sending.isAwaiting}
            onPress={() => sending.isBusy || warnOffline(() => onSide(side))()}
          />
        )
      })}
    </FooterBar>
  )
})

const styles = StyleSheet.create({
  shortcut: { minWidth: 52, height: 48, alignItems: 'center', justifyContent: 'center', gap: 3 },
  label: { fontSize: 11, color: colors.grey8 },
  badge: { position: 'absolute', top: 0, left: '56%' },
})
