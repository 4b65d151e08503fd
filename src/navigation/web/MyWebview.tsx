import { observer } from 'mobx-react-lite'
import { type RefObject, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { renderPageFailure } from '@/components/lists/renderPageFailure'
import { FlatButton } from '@/components/press/FlatButton'
import { Lang } from '@/core/language/Lang'
import { appTheme } from '@/core/theme/appTheme'
import { useOpenLink } from '@/home/useOpenLink'
import { WebPage, type WebPageHandle } from '@/platform/WebPage'
import { languageEntry } from '../links/languageEntry'
import { navigator } from '../route/navigator'
import { redirectNativePath } from '../route/redirectNativePath'
import { answerPasskey, answerPasskeyState } from './answerPasskey'
import { isOnHost, ownHosts } from './ownHosts'
import { beforeLoadScript } from './pageScripts'
import { supportAddress } from './pages/supportAddress'
import type { PageMessage } from './useWebViewRouterChange'

type WebViewProps = {
  pageHandle?: RefObject<WebPageHandle | null>
  /** Called with the messages that the view doesn't handle itself. */
  onPageMessage?: (message: PageMessage) => void
  afterLoadScript?: string
  beforeLoadScript?: string
  onNavigationState?: (canGoBack: boolean) => void
}

type Props = {
  source: string
  /** The login token for the pages of the exchange. */
  token?: string
  webViewProps?: WebViewProps
  /** A button under the page: its text for each language, joined by ";", and a web address or a path of the app. */
  btnText?: string
  btnLink?: string
  /** Whether the address came from outside, so that only the exchange's own hosts are trusted. */
  isSourceForeign?: boolean
}

function readMessage(text: string): PageMessage | undefined {
  try {
    const message = JSON.parse(text)
    return typeof message === 'object' && message ? message : undefined
  } catch {
    return undefined
  }
}

/** A page of the exchange's web sites, and the handlers for its messages to the app. */
export const MyWebview = observer((props: Props) => {
  const { source, token, webViewProps = {}, btnText, btnLink, isSourceForeign } = props
  const ownHandle = useRef<WebPageHandle>(null)
  const page = webViewProps.pageHandle ?? ownHandle
  const shown = useRef(source)
  const hosts = ownHosts(isSourceForeign ? '' : source)
  const { openLink } = useOpenLink()

  const handleLink = (link: string) =>
    link.startsWith('http') ? openLink(link) : redirectNativePath(navigator.navigate, link)
  const handleMessage = (text: string, from = source) => {
    const message = readMessage(text)
    if (!message || !page.current) return
    const { cmd, type } = message
    shown.current = from
    if (cmd === 'passkey') {
      const isOurs = isOnHost(from, hosts)
      // The user may confirm long after the view has moved to another page.
      const trustedPage = { postMessage: (answer: string) => isOnHost(shown.current, hosts) && post(answer) }
      answerPasskey(isOurs ? trustedPage : page.current, isOurs)
    } else if (cmd === 'passkeyState') answerPasskeyState(page.current)
    else if (type !== 'c2c') webViewProps.onPageMessage?.(message)
  }
  const post = (text: string) => page.current?.postMessage(text)

  return (
    <View style={styles.all}>
      <WebPage
        ref={page}
        address={source}
        beforeLoad={beforeLoadScript({
          token,
          hosts,
          language: Lang.language ?? Lang.defaultLanguage,
          supportAddress: supportAddress(),
          script: webViewProps.beforeLoadScript,
        })}
        afterLoad={webViewProps.afterLoadScript}
        onMessage={handleMessage}
        onNavigation={({ address, canGoBack }) => {
          if (address) shown.current = address
          webViewProps.onNavigationState?.(canGoBack)
        }}
        renderFailure={renderPageFailure}
      />
      {btnText && btnLink ? (
        <View style={styles.band}>
          <FlatButton rise onPress={() => handleLink(btnLink)}>
            {languageEntry(btnText)}
          </FlatButton>
        </View>
      ) : null}
    </View>
  )
})

const styles = StyleSheet.create({
  all: { flex: 1 },
  band: { padding: 16, backgroundColor: appTheme.colors.bottomBackground },
})
