import { compareShallow, computed, makeAutoObservable, observableRef } from 'mobx'
import { fling } from '@/components/sight/fling'
import type { Sight } from '@/components/sight/Sight'
import { setDelay } from '@/core/timing/setDelay'
import { setTimer } from '@/core/timing/setTimer'

/** Rows this many points beyond the list's edges count as visible, so they are current when they scroll in. */
const reach = 80
/** Points per second. Above this speed no row updates: it can't be read, and the list would stutter. */
const flingSpeed = 600
/** A fling ends this many seconds after its last fast scroll event. */
const flingEnd = 0.1
/** Off-screen rows take turns to update, each once in this many seconds, so a fling shows no old figures. */
const turns = 10

/**
 * Decides which rows of a list follow the prices. It adds up the row heights itself: in the browser, FlatList's
 * row offsets are wrong after a row above is removed.
 */
export class RowsInSight {
  private keys: readonly string[] = []
  private readonly heights = new Map<string, number>()
  private listHeight = Number.POSITIVE_INFINITY
  private offset = 0
  private scrolledAt = Number.NEGATIVE_INFINITY
  private turn?: number = undefined
  private readonly endFlingSoon = setDelay('fling', () => fling.set(false), flingEnd)

  constructor() {
    makeAutoObservable<this, 'keys' | 'endFlingSoon' | 'resting'>(this, {
      keys: observableRef,
      endFlingSoon: false,
      start: false,
      resting: computed({ equals: compareShallow }),
    })
  }

  /** Starts updating the off-screen rows in turn. Returns the function that stops it. */
  start() {
    const catchUp = (count: number) => {
      // Two actions: the rows read the stores after the first, and stop observing after the second.
      this.setTurn(count % turns)
      this.setTurn(undefined)
    }
    const timer = setTimer('catch up', catchUp, 1, false)
    timer.run()
    return () => {
      timer.destroy()
      this.endFlingSoon.cancel()
      fling.set(false)
    }
  }

  sightOf(key: string): Sight {
    const isInSight = computed(() => !this.resting.includes(key))
    return {
      get isInSight() {
        return isInSight.get()
      },
    }
  }

  setKeys(keys: readonly string[]) {
    this.keys = keys
  }

  /** Returns whether the row was drawn before with another height: those below it have moved. */
  setRowHeight(key: string, height: number) {
    const last = this.heights.get(key)
    this.heights.set(key, height)
    return last !== undefined && last !== height
  }

  setListHeight(height: number) {
    this.listHeight = height
  }

  setOffset(offset: number) {
    const now = performance.now()
    if (Math.abs(offset - this.offset) > (flingSpeed * (now - this.scrolledAt)) / 1000) {
      fling.set(true)
      this.endFlingSoon()
    }
    this.offset = offset
    this.scrolledAt = now
  }

  private setTurn(turn?: number) {
    this.turn = turn
  }

  /** The keys of the rows that don't follow the prices now. */
  private get resting() {
    if (fling.isUnderWay) return this.keys
    const [from, to] = [this.offset - reach, this.offset + this.listHeight + reach]
    let [bottom, height] = [0, 0]
    return this.keys.filter((key, place) => {
      // A row that has not been measured yet gets the height of the one before it.
      height = this.heights.get(key) ?? height
      bottom += height
      return (bottom < from || bottom - height > to) && place % turns !== this.turn
    })
  }
}
