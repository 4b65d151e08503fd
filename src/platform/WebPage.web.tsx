import { useCallback, useEffect, useImperativeHandle, useRef } from 'react'
import { isWebAddress } from './isWebAddress'
import type { WebPageProps } from './WebPage'

type Bridged = Window & { ReactNativeWebView?: { postMessage(text: string): void } }

function run(script: string, page: Document) {
  const element = page.createElement('script')
  element.textContent = script
  page.documentElement.append(element)
  element.remove()
}

const originOf = (address: string) => new URL(address, window.location.href).origin
const isAndroid = /Android/.test(navigator.userAgent)

/**
 * A page in a frame. Scripts reach only pages of this origin; others can write to us, and the browser says where
 * they come from.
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
  const latest = useRef({ beforeLoad, afterLoad, onMessage, onNavigation })
  latest.current = { beforeLoad, afterLoad, onMessage, onNavigation }
  const asker = useRef(originOf(address))
  /** How many pages lie behind the one on screen, and what the next load adds to them. */
  const history = useRef({ depth: -1, step: 1 })

  const giveBridge = useCallback(() => {
    const page = frame.current?.contentWindow as Bridged
    page.ReactNativeWebView ??= {
      postMessage: (text) => latest.current.onMessage(String(text), window.location.origin),
    }
  }, [])

  useEffect(() => {
    asker.current = originOf(address)
    history.current = { depth: -1, step: 1 }
    if (asker.current === window.location.origin) {
      // Pages of one origin share cookies and storage, and the window of an empty frame stays for its first page.
      run(latest.current.beforeLoad, document)
      if (frame.current?.contentDocument) giveBridge()
    }
    const { href } = new URL(address, window.location.href)
    if (isWebAddress(href)) frame.current?.contentWindow?.location.replace(href)
  }, [address, giveBridge])

  useEffect(() => {
    const listen = ({ source, data, origin }: MessageEvent) => {
      if (source !== frame.current?.contentWindow || typeof data !== 'string') return
      asker.current = origin
      latest.current.onMessage(data, origin)
    }
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [])

  const handleLoad = () => {
    const page = frame.current?.contentDocument
    if (page?.location.href === 'about:blank') return
    history.current.depth = Math.max(0, history.current.depth + history.current.step)
    history.current.step = 1
    if (page) {
      giveBridge()
      run(latest.current.beforeLoad, page)
      run(latest.current.afterLoad ?? '', page)
      onLoadEnd?.(page.location.href)
    }
    latest.current.onNavigation?.({ canGoBack: history.current.depth > 0 })
  }

  useImperativeHandle(ref, () => ({
    postMessage(text) {
      const page = frame.current?.contentDocument
      const target = isAndroid ? page : page?.defaultView
      if (target) target.dispatchEvent(new MessageEvent('message', { data: text }))
      else frame.current?.contentWindow?.postMessage(text, asker.current)
    },
    goBack() {
      history.current.step = -1
      window.history.back()
    },
  }))

  return <iframe ref={frame} title="Web page" style={{ border: 0, flex: 1 }} onLoad={handleLoad} />
}
