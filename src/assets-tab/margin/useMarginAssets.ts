import { reaction } from 'mobx'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Svgs } from '@/assets/Svgs'
import { useWhileShown } from '@/components/useWhileShown'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { Position } from '@/trade/sheet/panels/PositionPanel'
import { openTransfer, showPositions } from '../accountActions'

const { color2 } = Svgs.assets

/**
 * Keeps the margin account's figures fresh, and returns its buttons and dialogs. Call it from an observer.
 */
export function useMarginAssets() {
  const { t } = useTranslation()
  const [dialog, setDialog] = useState<'deposit' | 'bonus'>()
  const { cfd, user } = Core.Launcher
  const { dailyProfit } = user

  useWhileShown(() => cfd.position.hold(), { when: Store.login })
  // Pending orders hold money too, which the total and the ratio count.
  useWhileShown(() => cfd.order.hold(), { when: Store.login })

  // Each position that opens or closes changes today's result. When the page opens, the load below joins this one.
  useWhileShown(
    () =>
      reaction(
        () => cfd.position.list.map(({ uid }) => uid).join(),
        () => Store.login && dailyProfit?.refresh(),
        { fireImmediately: true },
      ),
    { restartOn: dailyProfit },
  )
  useEffect(() => {
    dailyProfit?.updateData().catch(tellFailure)
  }, [dailyProfit])

  return {
    dialog,
    showBonus: () => setDialog('bonus'),
    closeDialog: () => setDialog(undefined),
    btns: [
      {
        text: t('assets.btn.deposit'),
        source: color2.deposit,
        sourceWidth: 22,
        handlePress: () => setDialog('deposit'),
      },
      {
        text: t('assets.btn.position'),
        source: color2.position,
        sourceWidth: 22,
        handlePress: () => showPositions(Position.TYPE_MARGIN),
      },
      {
        text: t('assets.btn.transfer'),
        source: color2.transfer,
        sourceWidth: 19,
        handlePress: () => openTransfer(),
      },
      {
        text: t('assets.btn.history'),
        source: color2.history,
        sourceWidth: 26,
        handlePress: () => navigator.navigate('marginHistoryNew'),
      },
    ],
  }
}
