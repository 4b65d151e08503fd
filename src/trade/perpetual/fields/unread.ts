import { doubleTapTime } from '@/components/press/useFirstMoment'
import type { Figure } from '@/core/numbers/math'
import type { Deal } from '@/models/perpetual/deal/Deal'
import { hasJumped } from '../../shared/form/hasJumped'

let last: { deal?: Deal; draft?: number; at: number } = { at: 0 }
let touchedAt: number | undefined

/**
 * The market, the account or a limit may change an order under the finger that is about to send it, such as when its amount
 * exceeds the new maximum. For a moment nobody has read the new figure.
 */
export const unread = {
  add(deal: Deal) {
    last = { deal, draft: deal.draft, at: performance.now() }
  },
  /** For a figure that changes by itself: small steps of the market are no news. */
  follow(deal: Deal, from: Figure, to: Figure) {
    if (hasJumped(from, to)) this.add(deal)
  },
  /** Call it when the finger comes down: a slow press lasts longer than the moment, and its eyes are on the button. */
  touch() {
    touchedAt = performance.now()
  },
  /** To be asked once for each press. */
  isIn(deal: Deal) {
    const pressedAt = touchedAt ?? performance.now()
    touchedAt = undefined
    return last.deal === deal && last.draft === deal.draft && pressedAt - last.at < doubleTapTime
  },
}
