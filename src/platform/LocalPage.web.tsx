/*
 * Shows the app's own HTML in an iframe and exchanges strings with it through window messages. One
 * listener stays for the component's life and reads the newest callback from a ref that each
 * render refreshes.
 */
import { useEffect, useImperativeHandle, useRef } from 'react'
import type { LocalPageProps } from './LocalPage'

/** A `srcDoc` frame shares the app's origin and storage unless it is sandboxed. */
export function LocalPage({ title, html, origin, background, onMessage, onLoad, ref }: LocalPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  useImperativeHandle(ref, () => ({
    // Without `origin` the sandboxed frame has an opaque origin, which no concrete target would
    // match.
    postMessage: (text) => frame.current?.contentWindow?.postMessage(text, '*'),
  }))

  const latest = useRef(onMessage)
  latest.current = onMessage
  useEffect(() => {
    const listen = ({ source, data }: MessageEvent) => {
      // Other frames and windows can post to this window too.
      if (source === frame.current?.contentWindow && typeof data === 'string') latest.current(data)
    }
    window.addEventListener('message', listen)
    return () => window.removeEventListener('message', listen)
  }, [])

  return (
    <iframe
      ref={frame}
      title={title}
      srcDoc={html}
      sandbox={origin ? undefined : 'allow-scripts'}
      style={{ position: 'absolute', width: '100%', height: '100%', border: 0, background }}
      onLoad={onLoad}
    />
  )
}
