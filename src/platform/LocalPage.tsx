import { type Ref, useImperativeHandle, useReducer, useRef } from 'react'
import { Platform } from 'react-native'
import { WebView } from 'react-native-webview'

export type LocalPageHandle = {
  /** Sends a message event to the page: to its document on Android, elsewhere to its window. */
  postMessage(text: string): void
}

export type LocalPageProps = {
  title: string
  html: string
  /**
   * The host that the page may request. Set it only for pages with our code alone; otherwise the page has no
   * origin.
   */
  origin?: string
  background: string
  /** What the page gave to `window.ReactNativeWebView.postMessage`, in a browser to `parent.postMessage`. */
  onMessage(text: string): void
  onLoad?(): void
  ref?: Ref<LocalPageHandle>
}

type LifeProps = LocalPageProps & {
  /** The phone has ended the page's process, mostly to save memory. The view stays blank. */
  onEnd(): void
}

function OneLife({ title, html, origin, background, onMessage, onLoad, onEnd, ref }: LifeProps) {
  const view = useRef<WebView<object>>(null)
  const hasLoaded = useRef(false)
  useImperativeHandle(ref, () => ({ postMessage: (text) => view.current?.postMessage(text) }))
  const baseUrl = origin ? `${origin}/` : ''
  const handleLoad = () => {
    hasLoaded.current = true
    onLoad?.()
  }
  return (
    <WebView
      ref={view}
      accessibilityLabel={title}
      source={{ html, baseUrl }}
      // An address outside this list would be handed to the phone's browser.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url }) => !hasLoaded.current && url === (baseUrl || 'about:blank')}
      setSupportMultipleWindows={false}
      onLoad={handleLoad}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onContentProcessDidTerminate={onEnd}
      onRenderProcessGone={onEnd}
      // At full opacity Android's web view can crash the app while a screen slides.
      style={{ opacity: 0.99, backgroundColor: Platform.OS === 'android' ? background : 'transparent' }}
      textZoom={100}
      scrollEnabled={false}
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      cacheEnabled={false}
    />
  )
}

/** A page that the app has written itself. It fills its box, doesn't scroll and never leads to another page. */
export function LocalPage(props: LocalPageProps) {
  const [lives, renew] = useReducer((count: number) => count + 1, 0)
  return <OneLife key={lives} {...props} onEnd={renew} />
}
