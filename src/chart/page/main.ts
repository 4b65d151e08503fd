// The entry of the chart page. scripts/packChartPage.cjs packs it, with the charting library, into one text.
import type { AppMessage, PageGlobals, PageMessage } from '../protocol'
import { ChartPage } from './ChartPage'

declare const window: Window &
  PageGlobals & {
    ReactNativeWebView?: { postMessage(text: string): void }
    init(): void
    page: ChartPage
  }

function send(message: PageMessage) {
  const text = JSON.stringify(message)
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text)
  else window.parent.postMessage(text, '*')
}

window.init = () => {
  window.page = new ChartPage(window, send)
  const listen = (event: Event) => {
    // On a phone the app's messages have no source; in a browser they come from the window around the page.
    if (!(event instanceof MessageEvent) || (event.source && event.source !== window.parent)) return
    const message: AppMessage = JSON.parse(event.data)
    window.page.obey(message)
  }
  window.addEventListener('message', listen)
  window.addEventListener('online', () => window.page.candles.feed.retry())
  // Android sends messages to the document.
  document.addEventListener('message', listen)
}
