import type { OpenApp } from '../openApp'

/** One user action that moves money: a row of the drill. */
export type Act = {
  name: string
  /** The request that does it, as method and path. */
  request: string
  /** Sets up the exchange's data that the action needs. */
  prepare?(app: OpenApp): unknown
  /** Renders the screen and fills it in. */
  open(app: OpenApp): Promise<void>
  /** The button that leads to a confirm page or a question. Without one, the user has switched these off. */
  asks?: string
  /** The button that sends the request; "Confirm" unless named. */
  button?: string
  /** A figure in the exchange's books, the same figure as the app has it, and by how much the act changes it. */
  booked(app: OpenApp): unknown
  known?(app: OpenApp): unknown
  change: number
  /** For an order: tells the app its usual market price times this factor; 0 is no price. */
  quote?(app: OpenApp, factor: number): unknown
  /** For an order: the analytics events of one that is accepted. */
  events?: string[]
  /** The success toast, or a check for another sign of success. */
  success: string | (() => boolean)
  /** The toast of a refusal, if it is not the server's message. */
  refusal?: string
  /** Re-enters what a refusal clears from the form. */
  refill?(): void
  /** The label of the amount, which a lost answer empties: one more press would move the money again. */
  amount?: string
  /** Confirm stays after a refusal, and goes after a lost answer: it would move the money a second time. */
  withdrawsConfirm?: boolean
}
