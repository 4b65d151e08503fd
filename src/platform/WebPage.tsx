import { type ReactElement, type Ref, useImperativeHandle, useReducer, useRef } from 'react'
import { StyleSheet } from 'react-native'
import { WebView } from 'react-native-webview'
import { isWebAddress } from './isWebAddress'

export type WebPageHandle = {
  /** Sends a message event to the page: to its document on Android, elsewhere to its window. */
  postMessage(text: string): void
  /** One step back in the page's own history. */
  goBack(): void
}

export type WebPageProps = {
  address: string
  /** Runs in each page before the page's own content. */
  beforeLoad: string
  /** Runs in each page when it has loaded. */
  afterLoad?: string
  /** What a page gave to `window.ReactNativeWebView.postMessage`, and the address of that page if it is known. */
  onMessage(text: string, from?: string): void
  /** The view has moved to another page; not every platform tells which. */
  onNavigation?(page: { address?: string; canGoBack: boolean }): void
  /** A page has finished loading. A browser tells the addresses of its own origin only. */
  onLoadEnd?(address: string): void
  /** Draws over the view when a page can't be loaded. A browser shows a page of its own. */
  renderFailure(retry: () => void): ReactElement
  /** Also keeps non-web addresses in the view; they would otherwise open another app. */
  acceptsAnyOrigin?: boolean
  ref?: Ref<WebPageHandle>
}

/** A page of the web inside the app. It shares the cookies of the app's own requests. */
export function WebPage(props: WebPageProps) {
  const { address, beforeLoad, afterLoad, onMessage, onNavigation, onLoadEnd, renderFailure, ref } = props
  const view = useRef<WebView<object>>(null)
  // The phone may end the page's process to save memory. The view would stay blank.
  const [lives, renew] = useReducer((count: number) => count + 1, 0)
  useImperativeHandle(ref, () => ({
    postMessage: (text) => view.current?.postMessage(text),
    goBack: () => view.current?.goBack(),
  }))
  return (
    <WebView
      key={lives}
      ref={view}
      source={{ uri: isWebAddress(address) ? address : 'about:blank' }}
      injectedJavaScriptBeforeContentLoaded={`${beforeLoad}\ntrue;`}
      injectedJavaScript={`${afterLoad ?? ''}\ntrue;`}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data, nativeEvent.url)}
      onNavigationStateChange={({ url, canGoBack }) => onNavigation?.({ address: url, canGoBack })}
      onLoadEnd={({ nativeEvent }) => onLoadEnd?.(nativeEvent.url)}
      onContentProcessDidTerminate={renew}
      onRenderProcessGone={renew}
      renderError={() => renderFailure(renew)}
      // At full opacity Android's web view can crash the app while a screen slides.
      style={styles.page}
      originWhitelist={props.acceptsAnyOrigin ? ['*'] : undefined}
      sharedCookiesEnabled
      thirdPartyCookiesEnabled
      mixedContentMode="compatibility"
      allowsBackForwardNavigationGestures
    />
  )
}

const styles = StyleSheet.create({ page: { opacity: 0.99 } })
