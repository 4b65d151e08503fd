/*
 * Draws the four buttons of the futures account, which lead to the market, the positions, a
 * transfer and the history. The parent renders again with its live figures, but this component
 * takes no props and its handlers are module constants, so memo lets it sit those renders out. A
 * change of language still reaches it through the translation hook.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { Svgs } from '@/assets/Svgs'
import { ButtonsView } from '@/components/balance/ButtonsView'
import { TRANSFER_ACCOUNT_TYPE } from '@/core/trading/TRANSFER_ACCOUNT_TYPE'
import { TAB_INDEX } from '@/market/TAB_INDEX'
import { navigator } from '@/navigation/route/navigator'
import { Position } from '@/trade/sheet/panels/PositionPanel'
import { openTransfer, showPositions } from '../accountActions'

const { color2 } = Svgs.assets

const openMarket = () => navigator.navigate('marketTab', { defTab: TAB_INDEX.PERPETUAL })
const openPositions = () => showPositions(Position.TYPE_PERPETUAL)
/**
 * The wrapper passes on just the account type and keeps the press event out of the arguments.
 */
const openFunding = () => openTransfer(TRANSFER_ACCOUNT_TYPE.PERPETUAL)
const openHistory = () => navigator.navigate('perpetualHistoryNew')

export const PerpetualButtons = memo(() => {
  const { t } = useTranslation()
  return (
    <ButtonsView
      items={[
        { text: t('assets.btn.market'), source: color2.market, sourceWidth: 22, handlePress: openMarket },
        {
          text: t('assets.btn.position'),
          source: color2.position,
          sourceWidth: 22,
          handlePress: openPositions,
        },
        {
          text: t('assets.btn.transfer'),
          source: color2.transfer,
          sourceWidth: 19,
          handlePress: openFunding,
        },
        { text: t('assets.btn.history'), source: color2.history, sourceWidth: 26, handlePress: openHistory },
      ]}
    />
  )
})
