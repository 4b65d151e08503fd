import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { useLoader } from '@/components/useLoader'
import { tellFailure } from '@/core/net/tellFailure'
import { Store } from '@/core/Store'
import type { Position } from '@/models/margin/trades'
import { PositionGoneDialog } from '../../shared/PositionGoneDialog'
import { useTradeMode } from '../../shared/TradeMode'
import { DetailSheet } from '../../sheet/detail/DetailSheet'
import { AddMarginSheet, LeverageSheet, TpslSheet } from '../../sheet/edit/PositionEditSheets'
import { sendChange } from '../edit/sendChange'
import { useAddMargin } from '../edit/useMarginAddMargin'
import { useTpsl } from '../edit/useMarginTpsl'
import { leverageLimits } from '../leverageLimits'
import { tradeTitle } from '../marginTexts'
import { useDetail } from './useMarginPositionDetail'

/** The leverage sheet of an open cross position. */
function useLeverage(position: Position) {
  const { t } = useTranslation('translation', { keyPrefix: 'tradeSheet.margin.leverageSheet' })
  const { engine, SheetPositionMargin } = useTradeMode()
  const limits = leverageLimits(position)
  return {
    ...limits,
    pair: tradeTitle(position),
    subTitle: t('subTitle'),
    label: t('label'),
    tip1: t('tip1'),
    tip2: t('tip2'),
    errMsg: t('errMsg', limits.range),
    // The field follows this value, and must keep what was typed when the change is refused.
    value: position.leverOR,
    setVisible: SheetPositionMargin.setLeverageVisible,
    onChange(leverage: string, close: () => void) {
      position.modifyLever(leverage)
      return sendChange(position, 'lever', { engine, close })
    },
  }
}

type Props = { position: Position }

// These sheets recalculate on every quote, so each is mounted only while it is open.
const Leverage = observer(({ position }: Props) => (
  <LeverageSheet visible height={266} {...useLeverage(position)} />
))
const AddMargin = observer(({ position }: Props) => (
  <AddMarginSheet visible height={425} heightWithOpenKeyboard={375} {...useAddMargin(position)} />
))
const Tpsl = observer(({ position }: Props) => <TpslSheet visible height={350} {...useTpsl(position)} />)

/** An edit begins with the position as the last one has left it. */
const EditSheet = observer(({ children }: { children: ReactNode }) => {
  const { engine, SheetPositionMargin } = useTradeMode()
  const current = useLoader(async () => {
    try {
      await engine.position.need({ animate: true })
    } catch (failure) {
      tellFailure(failure)
      SheetPositionMargin.closeSheets()
      throw failure
    }
  }, 'positions')
  return current.isKnown && children
})

/** Its stop, or somebody on another device, may close the position while its page is open. */
const Gone = observer(({ position }: Props) => {
  const { engine, SheetPositionContract, SheetPositionMargin } = useTradeMode()
  const isListed = engine.position.list.some(({ uid }) => uid === position.uid)
  return (
    <PositionGoneDialog
      // The user's own close also removes it, often before the answer.
      isGone={!isListed && !Store.loading}
      onGone={SheetPositionMargin.closeSheets}
      onLeave={() => SheetPositionContract.setShowDetails(false)}
    />
  )
})

/** Every figure of an open position, and the sheets that change it. */
export const MarginPositionDetail = observer(({ position }: Props) => {
  const { sheetVisible } = useTradeMode().SheetPositionMargin
  return (
    <>
      <DetailSheet {...useDetail(position)} />
      {Object.values(sheetVisible).includes(true) && (
        <EditSheet>
          {sheetVisible.leverage && <Leverage position={position} />}
          {sheetVisible.addMargin && <AddMargin position={position} />}
          {sheetVisible.tpsl && <Tpsl position={position} />}
        </EditSheet>
      )}
      <Gone position={position} />
    </>
  )
})
