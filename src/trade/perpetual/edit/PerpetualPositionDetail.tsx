/*
 * Shows an open position and mounts the sheets for its leverage, margin and triggers.
 * SheetPositionPerpetual holds which of them is open, and all of them work on the same deal. When
 * usePositionDetail reports the position gone, a dialog says so.
 */
import { observer } from 'mobx-react-lite'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { DetailSheet } from '../../sheet/detail/DetailSheet'
import { AddMarginSheet, TpslSheet } from '../../sheet/edit/PositionEditSheets'
import { SheetPositionPerpetual } from '../../sheet/stores/SheetPositionPerpetual'
import { PerpetualPositionGoneDialog } from '../positions/PerpetualPositionGoneDialog'
import { ContractLeverageSheet } from './ContractLeverageSheet'
import { useAddMargin } from './usePerpetualAddMargin'
import { usePositionDetail } from './usePerpetualPositionDetail'
import { useTpsl } from './usePerpetualTpsl'

/**
 * Being mounted only while its flag is set, this sheet can pass visible as a constant, and
 * useAddMargin starts afresh at each opening. The trigger sheet works the same way, whereas the
 * leverage sheet stays mounted and reads its own flag.
 */
const MarginSheet = observer(({ deal }: { deal: Deal }) => (
  <AddMarginSheet visible height={387} heightWithOpenKeyboard={375} {...useAddMargin(deal)} />
))

const TriggerSheet = observer(({ deal }: { deal: Deal }) => (
  <TpslSheet visible height={418} heightWithOpenKeyboard={400} priceTypeVisible {...useTpsl(deal)} />
))

/** An open position, and the sheets that change it. `deal` holds it in position mode. */
export const PerpetualPositionDetail = observer(({ deal, onClose }: { deal: Deal; onClose: () => void }) => {
  const { sheet, isGone } = usePositionDetail(deal)
  const { sheetVisible } = SheetPositionPerpetual
  return (
    <>
      <DetailSheet {...sheet} onClose={onClose} />
      <ContractLeverageSheet deal={deal} sheets={SheetPositionPerpetual} />
      {sheetVisible.addMargin && <MarginSheet deal={deal} />}
      {sheetVisible.tpsl && <TriggerSheet deal={deal} />}
      <PerpetualPositionGoneDialog isGone={isGone} />
    </>
  )
})
