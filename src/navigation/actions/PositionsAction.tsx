import { useTranslation } from 'react-i18next'
import { Svgs } from '@/assets/Svgs'
import { Svg } from '@/components/pictures/Svg'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { warnOffline } from '@/core/toasts/warnOffline'
import { Modal } from '@/trade/sheet/panels/Panel'
import type { Position } from '@/trade/sheet/panels/PositionPanel'
import { navigator } from '../route/navigator'
import { IconAction } from './IconAction'

type Props = { panel: Modal; positions: Position; type: number; isNarrow?: boolean; onTouch?: () => void }

/** Shows the user's positions in one kind of product. */
export function PositionsAction({ panel, positions, type, isNarrow, onTouch }: Props) {
  const { t } = useTranslation()
  const open = () => {
    onTouch?.()
    if (!Store.login) return navigator.navigate('loginPage')
    panel.setVisible(true)
    panel.setFunction(Modal.FUNC_POSITION)
    positions.setProduct(type)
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
