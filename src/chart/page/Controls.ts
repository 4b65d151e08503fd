/*
 * Connects the page's buttons to the handlers and writes names, states and choices into the
 * document. Elements are looked up by selector at each use, and a selector without a match does
 * nothing. Which buttons are chosen and whether the drop row is open is kept in the elements'
 * attributes and classes, not in fields.
 */
import type { PageMessage, PageTexts } from '../protocol'
import type { FeedState } from './BarFeed'

type Handlers = {
  onResolution(value: string): void
  onIndicator(key: string): void
  onRetry(): void
  send(message: PageMessage): void
}
type Shown = { name: string; resolution: string; label: string; layout: string[] }

const all = (selector: string) => [...document.querySelectorAll<HTMLElement>(selector)]

function setText(selector: string, text: string) {
  for (const element of all(selector)) element.textContent = text
}

/** The page's buttons and texts. Each of the three documents has only some of them. */
export class Controls {
  constructor(
    private readonly texts: PageTexts,
    { onResolution, onIndicator, onRetry, send }: Handlers,
  ) {
    const presses: Record<string, (value: string) => void> = {
      '.res': (value) => {
        // Closes the row that the resolution may have been chosen from.
        this.toggleDropRow(false)
        onResolution(value)
      },
      '.more': () => this.toggleDropRow(),
      '.cover, .separate': onIndicator,
      '.featureSwitch': () => send({ cmd: 'toggleFeatureSwitch' }),
      '.indicator': () => send({ cmd: 'openSetting' }),
      '.fullScreenIcon': () => send({ cmd: 'setFullScreen', data: { fullScreen: true } }),
      '.arrow': () => send({ cmd: 'setFullScreen', data: { fullScreen: false } }),
      '.retry': onRetry,
    }
    for (const [selector, press] of Object.entries(presses)) {
      // Assigning `onclick` replaces an earlier handler, so a button that matched two selectors
      // would keep the later one. A button without a data-type passes an empty string.
      for (const button of all(selector)) button.onclick = () => press(button.dataset.type ?? '')
    }
  }

  show({ name, resolution, label, layout }: Shown) {
    setText('#symbol', name)
    setText('#caption', `${name} · ${label}`)
    // This has to finish before the drop row is checked, since that check reads the pressed state
    // back from the document. The type may be a resolution or an indicator, and one test covers
    // both.
    for (const button of all('[data-type]')) {
      const { type = '' } = button.dataset
      button.setAttribute('aria-pressed', String(type === resolution || layout.includes(type)))
    }
    // A resolution chosen in the dropdown is shown on the dropdown's button.
    const isDropped = all('.drop [aria-pressed=true]').length > 0
    setText('.more', isDropped ? label : this.texts.more)
    for (const more of all('.more')) more.classList.toggle('chosen', isDropped)
  }

  showState(state: FeedState) {
    const { failed, empty } = this.texts
    // Both kinds of failure share one text, and the empty texts clear an earlier note.
    const notes = { loading: '', ready: '', failed, olderFailed: failed, empty }
    document.body.dataset.state = state
    setText('#note', notes[state])
  }

  /**
   * Without an argument this toggles: a row that is hidden now gives true, so it opens. With no
   * hidden row it closes.
   */
  private toggleDropRow(isOpen = all('.drop.hide').length > 0) {
    for (const row of all('.drop')) row.classList.toggle('hide', !isOpen)
    for (const more of all('.more')) more.setAttribute('aria-expanded', String(isOpen))
  }
}
