import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useLayoutEffect } from 'react'
import { useLatest } from '@/components/useLatest'
import { Storage } from '@/core/Storage'
import { SheetSettings } from '../../sheet/stores/SheetSettings'
import { type KindName, useTradeKind } from '../tradeKinds'
import { SlidingSheet } from './SlidingSheet'

type Body = 'form' | 'confirm' | 'settings'

type Props = Record<Body, ReactNode> & {
  kind: KindName
  /** The form and the confirm page grow beyond theirs when their content needs it. */
  heights: Record<Body, number>
  /** Holds the form to its height, so that it scrolls. */
  isFormFixed?: boolean
  /** Reads what else names the product that an order would go to, besides the panel's own code. */
  contract?: () => unknown
}

/** An order sheet: it shows the body that the kind's panel asks for. */
export const OrderSheet = observer((props: Props) => {
  const { type, product, bodies } = useTradeKind(props.kind)
  const contract = useLatest(props.contract)

  useEffect(() => {
    Storage.orderChannel = props.kind === 'perpetual' ? 'swap' : 'qts'
    return () => {
      Storage.orderChannel = undefined
    }
  }, [props.kind])

  // The confirm page belongs to the product that it was opened for: no other has been checked and prepared.
  useEffect(() => {
    const leaveConfirm = () => {
      if (product.panelFunction === bodies.confirm) product.setPanelFunction(bodies.form)
    }
    const stops = [() => product.panel, () => contract.current?.()].map((read) =>
      reaction(read, leaveConfirm),
    )
    return () => {
      for (const stop of stops) stop()
      leaveConfirm()
    }
  }, [product, bodies, contract])

  const body =
    (['confirm', 'settings'] as const).find((name) => bodies[name] === product.panelFunction) ?? 'form'
  // A sheet may come back on its settings after another kind has shown its own.
  useLayoutEffect(() => {
    if (body === 'settings') SheetSettings.setTabIndex(type)
  }, [body, type])

  const grows = body === 'confirm' || (body === 'form' && !props.isFormFixed)
  return (
    <SlidingSheet height={props.heights[body]} grows={grows}>
      {props[body]}
    </SlidingSheet>
  )
})
