/** The trade settings with their defaults, under the server's names. */
export class TradeSettings {
  /** Default take-profit of a margin order, as a ratio of its margin. */
  tp = 10
  /** The same for the stop-loss. Its sign doesn't matter. */
  sl = -0.9
  overnight = true
  confirmPlace = true
  confirmClose = true
  gameTouch = false
  gameConfirm = true
  gameBill = true
  spotConfirmPlace = true
  spotConfirmClose = true
  perpetualConfirmPlace = true
  perpetualConfirmClose = true
}
