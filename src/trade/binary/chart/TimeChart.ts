import { makeAutoObservable, reaction } from 'mobx'
import type { Issues } from '@/models/margin/binary/Issues'
import { BinaryPanel } from '../../sheet/panels/BinaryPanel'
import { trackerOf } from '../trackerOf'
import type { ChartData } from './chartDataOf'

export type Point = { timestamp: number; price: number }

const secondsPerMinuteOfRound = 160
/** A drag leaves at least this many seconds of the line in the window. */
const minSecondsShown = 20

/** The price line of the product on the game page, and the window of it that is shown. Times are in seconds. */
class TimeChartStore {
  /** Where the newest point sits in the window while the chart follows it. */
  readonly initRadio = 0.75
  /** The start of the window. */
  sTimestamp = 0
  isDragging = false
  /** Of the contract that the points belong to. */
  private tracker?: Issues = undefined
  /** The points have been taken from the product's tick list. */
  isChangeData = false
  /** False while a newly chosen product loads; the previous drawing stays on screen meanwhile. */
  isChangeDataBuf = false
  chartDataBuf?: ChartData = undefined
  /** Mutated in place, because there are thousands. Views observe `revision` instead. */
  private points: Point[] = []
  private revision = 0

  constructor() {
    makeAutoObservable<this, 'points' | 'tracker'>(this, {
      points: false,
      tracker: false,
      chartDataBuf: false,
      getPointSize: false,
    })
    reaction(
      () => {
        const tracker = trackerOf(BinaryPanel.chart)
        return [BinaryPanel.chart, tracker?.history, tracker?.price, tracker?.now]
      },
      () => this.follow(),
      { fireImmediately: true },
    )
  }

  /** The points, oldest first, wrapped in a new object after each change. */
  get line() {
    return { data: this.points, revision: this.revision }
  }

  get isLoading() {
    return !this.isChangeDataBuf || !this.line.data.length
  }

  get marketOpen() {
    return !!trackerOf(BinaryPanel.chart)?.current
  }

  /** The length of the window. */
  getPointSize() {
    return secondsPerMinuteOfRound * (trackerOf(BinaryPanel.chart ?? BinaryPanel.panel)?.interval ?? 1)
  }

  setIsDragging(isDragging: boolean) {
    this.isDragging = isDragging
  }

  setChartDataBuf(drawing: ChartData) {
    this.chartDataBuf = drawing
  }

  /** Moves the window by whole seconds; dragging to the right shows earlier prices. */
  horizontalDrag(dx: number, areaWidth: number) {
    const newest = this.points.at(-1)
    if (!newest) return
    const seconds = Math.round(dx / (areaWidth / this.getPointSize()))
    this.sTimestamp = Math.min(this.sTimestamp - seconds, newest.timestamp - minSecondsShown)
  }

  /** Restarts the product's rounds, ticks and quotes. The points stay on screen until the ticks arrive. */
  reload() {
    const uid = BinaryPanel.chart
    // While a product isn't listed, it couldn't be set again.
    if (!uid || !trackerOf(uid)) return
    BinaryPanel.unsetChart()
    BinaryPanel.setChart(uid)
    this.isChangeData = false
    this.isChangeDataBuf = true
  }

  private get offset() {
    return this.getPointSize() * this.initRadio
  }

  private follow() {
    const tracker = trackerOf(BinaryPanel.chart)
    if (!tracker) return
    if (tracker !== this.tracker) this.startOver(tracker)
    const lastTick = tracker.history.at(-1)
    if (!lastTick) return
    if (!this.isChangeData) this.seed(tracker.history, lastTick)
    const price = Number(tracker.price)
    if (price > 0) this.addItem({ timestamp: tracker.now, price })
  }

  private startOver(tracker: Issues) {
    this.tracker = tracker
    this.isChangeData = false
    this.isChangeDataBuf = false
    this.points = []
    this.revision += 1
  }

  private seed(ticks: Point[], newest: Point) {
    this.points = [...ticks]
    this.revision += 1
    this.sTimestamp = newest.timestamp - this.offset
    this.isChangeData = true
    this.isChangeDataBuf = true
  }

  private addItem(point: Point) {
    const newest = this.points.at(-1)
    if (!newest || point.timestamp < newest.timestamp) return
    const isFollowing = !this.isDragging && this.sTimestamp === newest.timestamp - this.offset
    if (point.timestamp === newest.timestamp) this.points.pop()
    this.points.push(point)
    this.revision += 1
    if (isFollowing) this.sTimestamp = point.timestamp - this.offset
  }
}

export const TimeChart = new TimeChartStore()
