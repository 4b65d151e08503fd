import { compareShallow, computed, makeAutoObservable, observableRef } from 'mobx'
import type { Sight } from '@/components/sight/Sight'
import { setDelay } from '@/core/timing/setDelay'
import { setTimer } from '@/core/timing/setTimer'

/** How far beyond the list's edges a row still counts, so that it is up to date before it scrolls in. */
const reach = 80
/** Points a second. No figure can be read at this speed, and drawing them would make the list stutter. */
const flingSpeed = 600
/** Seconds. */
const flingEnd = 0.1
/** Each second one in so many rows beyond the edges catches up, so that none is far behind when it flies by. */
const turns = 10

/**
 * Which rows of a list follow the prices. It adds up their heights itself: in the browser, the list's own measures go
 * wrong when a row above is taken out.
 */
export class RowsInSight {
  private keys: readonly string[] = []
  private readonly heights = new Map<string, number>()
  private listHeight = Number.POSITIVE_INFINITY
  private offset = 0
  private scrolledAt = Number.NEGATIVE_INFINITY
  private isFlung = false
  private turn?: number = undefined
  private readonly endFlingSoon = setDelay('fling', () => this.endFling(), flingEnd)

  constructor() {
    makeAutoObservable<this, 'keys' | 'endFlingSoon' | 'resting'>(this, {
      keys: observableRef,
      endFlingSoon: false,
      start: false,
      resting: computed({ equals: compareShallow }),
    })
  }

  /** Returns what ends it. */
  start() {
    const catchUp = (count: number) => {
      // Two actions: the rows read the stores after the first, and rest again after the second.
      this.setTurn(count % turns)
      this.setTurn(undefined)
    }
    const timer = setTimer('catch up', catchUp, 1, false)
    timer.run()
    return () => {
      timer.destroy()
      this.endFlingSoon.cancel()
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

  setRowHeight(key: string, height: number) {
    this.heights.set(key, height)
  }

  setListHeight(height: number) {
    this.listHeight = height
  }

  setOffset(offset: number) {
    const now = performance.now()
    if (Math.abs(offset - this.offset) > (flingSpeed * (now - this.scrolledAt)) / 1000) {
      this.isFlung = true
      this.endFlingSoon()
    }
    this.offset = offset
    this.scrolledAt = now
  }

  private endFling() {
    this.isFlung = false
  }

  private setTurn(turn?: number) {
    this.turn = turn
  }

  /** The keys of the rows that don't follow. */
  private get resting() {
    if (this.isFlung) return this.keys
    const [from, to] = [this.offset - reach, this.offset + this.listHeight + reach]
    let [bottom, height] = [0, 0]
    return this.keys.filter((key, place) => {
      // A row that has not been drawn yet is taken to be as high as the one before it.
      height = this.heights.get(key) ?? height
      bottom += height
      return (bottom < from || bottom - height > to) && place % turns !== this.turn
    })
  }
}
