import { reaction } from 'mobx'
import { AppState, type AppStateStatus } from 'react-native'
import { closeStreams, type Engine, openStreams } from './streams'

type Options = {
  /** The name under which the engines keep the list's streams. */
  holder: string
  /** The engines that feed what the list shows now. */
  engines: () => Engine[]
  /** What the list shows, read from the stores: it is refreshed whenever this changes. */
  source: () => unknown
  refresh: () => void
}

/**
 * Keeps a product list live while it is visible, and switches its content without showing a half-finished
 * state.
 *
 * The way of a price from the socket to a row:
 *
 * 1. `Quote`, the socket: `QuoteFilter` drops the frames that nobody sees, and `Quote.data` holds the newest one.
 * 2. `CFD`, `SPOT` or `PERPETUAL`, the engine that follows `Quote.data`, passes it on to its `Data`.
 * 3. `Data` writes the price into the product's `Brief`, in place, and tells the global `Store`: `countData`,
 *    `countData_Spot` or `dataPerpetual` changes.
 * 4. `liveRows` follows these and makes new `MarketRow`s, which `Margin`, `Binary`, `Spot`, `Perpetual` and `Favor`
 *    offer as `latestData`.
 * 5. `LiveView` sees that `latestData` has changed, and calls `refresh` once before the next screen frame.
 * 6. `ProductList` sorts and filters the rows (`arranged`) and puts them into `ShownRows`.
 * 7. `PlacedRow`, one position of the list, tells its cells, such as `Figures`, only if what they show has changed.
 */
export class LiveView {
  /** False during a change and while the app is in the background. */
  private isLive = true
  private isShown = false
  private isOpen = false
  private frame?: number

  constructor(private readonly options: Options) {}

  /** Starts the list when it comes into view; the returned function ends it. */
  show() {
    this.isLive = true
    this.isShown = true
    this.open()
    this.refreshSoon()
    const appState = AppState.addEventListener('change', (state) => this.followApp(state))
    const ends = [
      reaction(this.options.source, () => this.refreshSoon()),
      // Products may load or be enabled after the list has opened, and need another engine.
      reaction(
        () => this.options.engines().join(),
        () => this.isLive && this.reopen(),
      ),
    ]
    return () => {
      for (const end of ends) end()
      appState.remove()
      this.isShown = false
      this.close()
      if (this.frame !== undefined) cancelAnimationFrame(this.frame)
      this.frame = undefined
    }
  }

  /**
   * Changes what the list shows: closes the old streams, opens the new ones, and refreshes the rows at once.
   */
  change(apply: () => void) {
    this.pause(() => {
      this.close()
      apply()
      this.open()
    })
    this.options.refresh()
  }

  /** Runs `act` while ticks don't refresh the list. */
  pause(act: () => void) {
    this.isLive = false
    try {
      act()
    } finally {
      this.isLive = true
    }
  }

  private followApp(state: AppStateStatus) {
    if (state !== 'active' && state !== 'background') return
    this.isLive = state === 'active'
    if (this.isLive) this.open()
    else this.close()
  }

  /** The engines count their holders, so what is open isn't opened again. */
  private open() {
    if (this.isOpen || !this.isShown) return
    this.isOpen = true
    openStreams(this.options.holder, this.options.engines())
  }

  private close() {
    this.isOpen = false
    closeStreams(this.options.holder)
  }

  private reopen() {
    this.close()
    this.open()
  }

  /** Batches all ticks until the next animation frame into one refresh. */
  private refreshSoon() {
    if (!this.isLive || this.frame !== undefined) return
    this.frame = requestAnimationFrame(() => {
      this.frame = undefined
      this.options.refresh()
    })
  }
}
