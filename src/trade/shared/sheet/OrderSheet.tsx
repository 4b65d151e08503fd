import { reaction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ReactNode, useEffect, useLayoutEffect } from 'react'
import { useLatest } from '@/components/useLatest'
import { Storage } from '@/core/Storage'
import { Store } from '@/core/Store'
import type { Kind } from '@/core/trading/kinds'
import { SheetSettings } from '../../sheet/stores/SheetSettings'
import { useTradeKind } from '../tradeKinds'
import { SlidingSheet } from './SlidingSheet'

type Body = 'form' | 'confirm' | 'settings'

type Props = Record<Body, ReactNode> & {
  kind: Kind
  /** Height of each body. The form and the confirm page grow when their content needs it. */
  heights: Record<Body, number>
  /** Keeps the form at its height, so that it scrolls. */
  isFormFixed?: boolean
  /** Reads the engine's current contract, where that can differ from the panel's code. */
  contract?: () => unknown
}

/** An order sheet: it shows the body that the kind's panel asks for. */
export const OrderSheet = observer((props: Props) => {
  const { type, product, bodies } = useTradeKind(props.kind)
  const contract = useLatest(props.contract)

  useEffect(() => {
    Storage.setOrderChannel(props.kind === 'perpetual' ? 'swap' : 'qts')
    return () => Storage.setOrderChannel()
  }, [props.kind])

  // The confirm page is valid only for the user and the product that it was opened for: no other has been validated.
  useEffect(() => {
    const leaveConfirm = () => {
      if (product.panelFunction === bodies.confirm) product.setPanelFunction(bodies.form)
    }
    const stops = [() => Store.login, () => product.panel, () => contract.current?.()].map((read) =>
      reaction(read, leaveConfirm),
    )
    return () => {
      for (const stop of stops) stop()
      leaveConfirm()
    }
  }, [product, bodies, contract])

  const body =
    (['confirm', 'settings'] as const).find((name) => bodies[name] === product.panelFunction) ?? 'form'
  // The sheet may reopen on its settings after another kind of product has changed the settings tab.
  useLayoutEffect(() => {
    if (body === 'settings') SheetSettings.setTabIndex(type)
  }, [body, type])

  const grows = body === 'confirm' || (body === 'form' && !props.isFormFixed)
  return (
    <SlidingSheet height={props.heights[body]} grows={grows} page={body}>
      {props[body]}
    </SlidingSheet>
  )
})
