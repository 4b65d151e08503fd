/*
 * Shows a web page in an iframe and gives it the message bridge of a phone's web view. A new
 * address resets the counted history and goes into the frame; each load then updates the count,
 * injects the scripts where the page shares the app's origin, and reports whether a step back is
 * left.
 */
import { useCallback, useEffect, useImperativeHandle, useRef } from 'react'
import { isWebAddress } from './isWebAddress'
import type { WebPageProps } from './WebPage'

type BridgedWindow = Window & { ReactNativeWebView?: { postMessage(text: string): void } }

/**
 * An inline script runs while it is being appended, so the element can go at once.
 */
function run(script: string, page: Document) {
  const element = page.createElement('script')
  element.textContent = script
  page.documentElement.append(element)
  element.remove()
}

const originOf = (address: string) => new URL(address, window.location.href).origin
const isAndroid = /Android/.test(navigator.userAgent)

/**
 * A page in an iframe. Scripts are injected only into same-origin pages; others can post messages, whose
 * origin the browser reports.
 */
export function WebPage({
  address,
  beforeLoad,
  afterLoad,
  onMessage,
  onNavigation,
  onLoadEnd,
  ref,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  // The listener and the address effect read from here, so a new callback or script doesn't load
  // the page again.
  const latest = useRef({ beforeLoad, afterLoad, onMessage, onNavigation })
  latest.current = { beforeLoad, afterLoad, onMessage, onNavigation }
  const pageOrigin = useRef(originOf(address))
  /** The history depth of the current page, and how the next load changes it. */
  const history = useRef({ depth: -1, step: 1 })

  const installBridge = useCallback(() => {
    const page = frame.current?.contentWindow as BridgedWindow
    page.ReactNativeWebView ??= {
      postMessage: (text) => latest.current.onMessage(String(text), window.location.origin),
    }
  }, [])

  useEffect(() => {
    pageOrigin.current = originOf(address)
    history.current = { depth: -1, step: 1 }
    if (pageOrigin.current === window.location.origin) {
      // Same-origin pages share cookies and storage, and an empty frame's window is reused for its first
      // page.
      run(latest.current.beforeLoad, document)
      if (frame.current?.contentDocument) installBridge()
    }
    const { href } = new URL(address, window.location.href)
    // Replacing leaves no history entry for the frame's earlier address, to which a step back
    // would otherwise lead.
    if (isWebAddress(href)) frame.current?.contentWindow?.location.replace(href)
  }, [address, installBridge])

  useEffect(() => {
    const listen = ({ source, data, origin }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || typeof data !== 'string') return
      // After a redirect, this is the origin that a reply has to name, or the browser drops it.
      pageOrigin.current = origin
      latest.current.onMessage(data, origin)
    }
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [])

  const handleLoad = () => {
    const page = frame.current?.contentDocument
    // Counting the empty frame's load would make the first real page look like a second one.
    if (page?.location.href === 'about:blank') return
    // From -1 the first page gives 0, and a link followed on it gives 1, so a step back is
    // possible. After goBack the step is -1, and the next load gives 0 again.
    history.current.depth = Math.max(0, history.current.depth + history.current.step)
    history.current.step = 1
    if (page) {
      installBridge()
      run(latest.current.beforeLoad, page)
      run(latest.current.afterLoad ?? '', page)
      onLoadEnd?.(page.location.href)
    }
    latest.current.onNavigation?.({ canGoBack: history.current.depth > 0 })
  }

  useImperativeHandle(ref, () => ({
    postMessage(text) {
      // Null for a page of another origin, which then gets a real message through its window.
      const page = frame.current?.contentDocument
      const target = isAndroid ? page : page?.defaultView
      if (target) target.dispatchEvent(new MessageEvent('message', { data: text }))
      else frame.current?.contentWindow?.postMessage(text, pageOrigin.current)
    },
    goBack() {
      // The load that follows must take one off the depth; by default it would add one.
      history.current.step = -1
      window.history.back()
    },
  }))

  return <iframe ref={frame} title="Web page" style={{ border: 0, flex: 1 }} onLoad={handleLoad} />
}
