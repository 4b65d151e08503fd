/*
 * Opens the trade panel on the user's positions, filtered to the product type of the given kind.
 * The panels come from the trade mode, so the same button opens the demo panel on a demo page.
 */
import { useTranslation } from 'react-i18next'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { warnOffline } from '@/core/toasts/warnOffline'
import type { Kind } from '@/core/trading/kinds'
import { useTradeMode } from '@/trade/shared/TradeMode'
import { useTradeKind } from '@/trade/shared/tradeKinds'
import { Modal } from '@/trade/sheet/panels/Panel'
import { navigator } from '../route/navigator'
import { IconAction } from './IconAction'

type Props = { kind: Kind; isNarrow?: boolean; onTouch?: () => void }

/** Shows the user's positions in one kind of product. */
export function PositionsAction({ kind, isNarrow, onTouch }: Props) {
  const { t } = useTranslation()
  const { Panel, PositionPanel } = useTradeMode()
  const { type } = useTradeKind(kind)
  const open = () => {
    // Runs before the login check, so it takes effect for a stranger as well.
    onTouch?.()
    // A stranger has no positions to show. Returning here keeps the position page from being
    // selected behind the sign-in.
    if (!Store.login) return navigator.navigate('loginPage')
    Panel.setVisible(true)
    Panel.setFunction(Modal.FUNC_POSITION)
    PositionPanel.setProduct(type)
  }
  return (
    <IconAction
      label={t('tradeSheet.btn.position')}
      icon={<Svg source={Svgs.product.position} stroke={appTheme.colors.black} />}
      isNarrow={isNarrow}
      onPress={warnOffline(open)}
    />
  )
}
