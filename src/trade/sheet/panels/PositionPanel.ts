/*
 * Holds the kind of product shown by the positions sheet, one instance each for real and demo,
 * both starting with margin.
 */
import { makeAutoObservable } from 'mobx'
import { tradeStores } from '@/core/trading/tradeStores'

/** The kind of product whose positions the positions sheet shows. */
export class Position {
  /**
   * Same numbers as `Modal`'s types, which key `positionBodies`.
   */
  static readonly TYPE_MARGIN = 0
  static readonly TYPE_BINARY = 1
  static readonly TYPE_SPOT = 2
  static readonly TYPE_PERPETUAL = 3

  panelType: number = Position.TYPE_MARGIN

  constructor() {
    makeAutoObservable(this)
  }

  setProduct(type: number) {
    this.panelType = type
  }
}

export const PositionPanel = new Position()
export const DemoPositionPanel = new Position()
tradeStores.register({ PositionPanel })
