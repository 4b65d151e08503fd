import i18next from 'i18next'
import { sendMoney } from '@/core/net/sendMoney'
import { background } from '@/core/timing/background'
import { acts, tellAct } from '@/core/toasts/tellAct'
import type { MarginEngine } from '@/models/margin/MarginEngine'
import type { Change } from '@/models/margin/position/Item'
import type { Position } from '@/models/margin/trades'
import { reloadAccount } from '../reloadAccount'

/** The sheet has gone by then. */
const toastDelay = 1000

const sayChanged = () => tellAct(acts.margin, i18next.t('tradeSheet.contract.ChangeSuccess'))

/** Replaces the edited values with the last ones that the server accepted. */
export function dropEdit(position: Position) {
  if (position.margin !== position.mgOR) position.setMargin(position.mgOR)
  position.modifyLever(position.leverOR)
  position.seTpsl(position.spOR, position.slOR)
}

type Options = { engine: MarginEngine; close: () => void; onRefused?: (failure: unknown) => void }

/** Sends what was edited on a position. Its sheet stays only after a refusal: without an answer it may have gone through. */
export async function sendChange(position: Position, kind: Change, { engine, close, onRefused }: Options) {
  const { status } = await sendMoney(() => engine.position.config(position.uid, undefined, kind), {
    act: acts.margin,
    reload: () => reloadAccount(engine),
    onRefused,
  })
  if (status !== 'done') dropEdit(position)
  if (status === 'refused') return status
  close()
  if (status === 'done') background.later(sayChanged, toastDelay)
  return status
}
