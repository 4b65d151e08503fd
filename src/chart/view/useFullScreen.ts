import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffect } from 'react'
import { useLatest } from '@/components/useLatest'
import { PageView } from '@/core/PageView'
import { Store } from '@/core/Store'
import { orientation } from '@/platform/orientation'
import { DemoPanel } from '@/trade/sheet/panels/DemoPanel'
import { Panel } from '@/trade/sheet/panels/Panel'
import { useHiddenActionBar } from '../useHiddenActionBar'

/** The back key, the swipe, and the browser's button. */
const backActions = ['GO_BACK', 'POP', 'RESET']

/** Locks the screen to landscape while the chart is in full screen, and restores it however that ends. */
export function useFullScreen(fullScreen: boolean, setFullScreen?: (isOn: boolean) => void) {
  const navigation = useNavigation()
  const latest = useLatest(setFullScreen)

  useEffect(() => {
    if (!fullScreen) return
    const panel = Store.isDemo ? DemoPanel : Panel
    panel.setVisible(false)
    panel.setProduct(null)
    orientation.lockLandscape()
    PageView.changeTvFullscreenBackground()
    // A link or a notification may open another screen over it.
    const endListening = navigation.addListener('blur', () => latest.current?.(false))
    return () => {
      endListening()
      orientation.lockPortrait()
      PageView.resetTvFullscreenBackground()
    }
  }, [fullScreen, navigation, latest])

  usePreventRemove(fullScreen, ({ data: { action } }) => {
    setFullScreen?.(false)
    if (!backActions.includes(action.type)) navigation.dispatch(action)
  })
  useHiddenActionBar(fullScreen)
}
