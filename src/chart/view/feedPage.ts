/*
 * Mirrors the app's state into the chart page as JSON messages. Each kind of message is a computed
 * text; one autorun compares the texts with those last sent and passes the changed ones to a
 * batch, which may hold them while the user flings or types.
 */
import { autorun, computed, untracked } from 'mobx'
import type { AppMessage } from '../protocol'
import { CHART_RESOLUTIONS } from '../resolutions'
import { chartSettings } from '../settings/TradingviewStore'
import { batchWhileBusy } from './batchWhileBusy'
import type { ChartSource } from './ChartSource'
import { settingOf } from './settingOf'
import { shownProduct } from './shownProduct'
import { tradeDataOf } from './tradeDataOf'

/** Sends the page the full state, then every change. Returns a function that stops it. */
export function feedPage(source: ChartSource, isFocused: boolean, post: (text: string) => void) {
  const product = computed(() => shownProduct(source))
  // In this order, so that a new product is named before its first quote.
  const messages: (() => AppMessage | false | undefined)[] = [
    () => !!source.index && { cmd: 'resolution', data: { resolution: CHART_RESOLUTIONS[source.index] } },
    () => ({ cmd: 'features', data: chartSettings().getFeature() }),
    () => ({ cmd: 'setting', data: settingOf(source) }),
    () => ({ cmd: 'chart', data: { code: product.get().code, name: product.get().name } }),
    () => {
      const quote = isFocused && product.get().quote()
      return quote && { cmd: 'quote', data: quote }
    },
    () =>
      isFocused &&
      source.type !== 'binary' && { cmd: 'tradeData', data: tradeDataOf(source, product.get().code) },
  ]
  // A message that yields false, such as the quote without focus or the resolution at index 0,
  // becomes undefined here and is not sent.
  const texts = messages.map((message) => computed(() => JSON.stringify(message() || undefined)))
  const sent: string[] = []
  const batch = batchWhileBusy(post)
  const stop = autorun(() => {
    // Until the panel names a product nothing goes out; MobX runs this again when it does.
    if (!source.panel.chart) return
    for (const [index, text] of texts.map((one) => one.get()).entries()) {
      // The batch reads the fling and typing states. Untracked, they don't become dependencies
      // that would rerun this autorun.
      if (text && text !== sent[index]) untracked(() => batch.post(text))
      // An absent text is stored too, so a message that vanishes and returns is sent again even if
      // it is unchanged.
      sent[index] = text
    }
  })
  // Stopping comes first so that nothing new is queued; the flush then posts what waits and
  // cancels its timer.
  return () => {
    stop()
    batch.flush()
  }
}
