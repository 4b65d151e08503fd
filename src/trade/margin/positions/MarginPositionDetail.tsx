import { observer } from 'mobx-react-lite'
import type { Position } from '@/models/margin/trades'
import { useTradeMode } from '../../shared/TradeMode'
import { DetailSheet } from '../../sheet/detail/DetailSheet'
import { AddMarginSheet, LeverageSheet, TpslSheet } from '../../sheet/edit/PositionEditSheets'
import { useAddMargin } from '../edit/useAddMargin'
import { useLeverage } from '../edit/useLeverage'
import { useTpsl } from '../edit/useTpsl'
import { useDetail } from './useDetail'

type Props = { position: Position }

// These sheets recalculate on every quote, so each is mounted only while it is open.
const Leverage = observer(({ position }: Props) => (
  <LeverageSheet visible height={266} {...useLeverage(position)} />
))
const AddMargin = observer(({ position }: Props) => (
  <AddMarginSheet visible height={425} heightWithOpenKeyboard={375} {...useAddMargin(position)} />
))
const Tpsl = observer(({ position }: Props) => <TpslSheet visible height={350} {...useTpsl(position)} />)

/** Every figure of an open position, and the sheets that change it. */
export const MarginPositionDetail = observer(({ position }: Props) => {
  const { sheetVisible } = useTradeMode().SheetPositionMargin
  return (
    <>
      <DetailSheet {...useDetail(position)} />
      {sheetVisible.leverage && <Leverage position={position} />}
      {sheetVisible.addMargin && <AddMargin position={position} />}
      {sheetVisible.tpsl && <Tpsl position={position} />}
    </>
  )
})
