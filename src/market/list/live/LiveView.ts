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

/** Keeps a list of products live while it is in view, and lets what it shows change without showing half a change. */
export class LiveView {
  /** Not while a change is under way or the app rests. */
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
      // Products may arrive, or be switched on, after the list has opened: theirs is another engine.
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

  /** Changes what the list shows: the streams of the old view end, those of the new one start, its rows follow at once. */
  change(apply: () => void) {
    this.pause(() => {
      this.close()
      apply()
      this.open()
    })
    this.options.refresh()
  }

  /** Does something during which ticks don't refresh the list. */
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

  /** Ticks wait for the next drawing; those in between are part of it. */
  private refreshSoon() {
    if (!this.isLive || this.frame !== undefined) return
    this.frame = requestAnimationFrame(() => {
      this.frame = undefined
      this.options.refresh()
    })
  }
}
