import { useCallback, useEffect, useRef } from 'react'
import type { WebPageHandle } from '@/platform/WebPage'
import { goBackScript } from './pageScripts'

const fallbackTime = 500
export type PageMessage = { cmd?: string; type?: string; msg?: { action?: string } | string | null }

/**
 * Back first steps through the page's own history, as far as the page has reported it, and then leaves the screen.
 * A page that doesn't step back in time is left as well.
 */
export function useWebViewRouterChange(navigation: { goBack(): void }) {
  const pageHandle = useRef<WebPageHandle>(null)
  const depth = useRef(0)
  const isPending = useRef(false)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const onPageMessage = useCallback(({ type, msg }: PageMessage) => {
    if (type !== 'historyChange' || typeof msg !== 'object') return
    if (msg?.action === 'PUSH') depth.current += 1
    if (msg?.action !== 'POP') return
    depth.current -= 1
    isPending.current = false
  }, [])

  const handleBack = () => {
    clearTimeout(timer.current)
    if (depth.current <= 0) return navigation.goBack()
    pageHandle.current?.postMessage(JSON.stringify({ type: 'goBack', msg: 'goBack' }))
    isPending.current = true
    timer.current = setTimeout(() => {
      if (isPending.current) navigation.goBack()
      isPending.current = false
    }, fallbackTime)
  }

  return { webViewProps: { pageHandle, onPageMessage, afterLoadScript: goBackScript }, handleBack }
}
