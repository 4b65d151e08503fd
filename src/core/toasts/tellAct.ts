import i18next from 'i18next'
import { screenInFront } from '../PageView'
import { besideUnread, textOf, toastMsgShow } from './toastMsgShow'

/** What moves money, by its names in the dictionary. */
export const acts = {
  margin: 'product.type.1',
  binary: 'product.type.2',
  spot: 'product.type.4',
  perpetual: 'product.type.5',
  transfer: 'assets.transfer.1',
  withdraw: 'assets.withdraw.1',
  send: 'assets.send.1',
  subscribe: 'earn.detail.subscribe',
  settings: 'tradeSheet.controls.settings',
}
export type Act = (typeof acts)[keyof typeof acts]

/** What the user has begun last, and on which page. Some acts have no name. */
let latest: { act?: Act; page: string } | undefined

/** The user will take the next message for the answer to this act. */
export const beginAct = (act?: Act) => {
  latest = { act, page: screenInFront() }
}

/** Tells how an act went. The message names it when the user has begun another one, or left its page, meanwhile. */
export function tellAct(act: Act | undefined, message: unknown) {
  const isLate = !!latest && (act !== latest.act || screenInFront() !== latest.page)
  const text = textOf(message)
  toastMsgShow(isLate ? besideUnread(act ? `${i18next.t(act)}: ${text}` : text, act) : text, undefined, act)
}
