import { makeAutoObservable } from 'mobx'
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { setDelay } from '@/core/timing/setDelay'
import { rowHeight } from '../rowHeight'

const restTime = 0.1

/**
 * Which row positions are on screen, and whether the list is scrolling. Updating off-screen rows, or any row
 * during a scroll, would drop frames.
 */
export class InView {
  private first = 0
  private count = 15
  isMoving = false
  private readonly rest = setDelay('rest', () => this.setIsMoving(false), restTime)

  constructor() {
    makeAutoObservable<this, 'rest'>(this, { rest: false }, { autoBind: true })
  }

  has(place: number): boolean {
    return place >= this.first && place < this.first + this.count
  }

  setIsMoving(isMoving: boolean) {
    this.isMoving = isMoving
  }

  handleScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    this.first = Math.floor(nativeEvent.contentOffset.y / rowHeight)
    this.isMoving = true
    this.rest()
  }

  handleLayout({ nativeEvent }: LayoutChangeEvent) {
    this.count = Math.ceil(nativeEvent.layout.height / rowHeight) + 1
  }
}
