import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { tabBarImages as pictures } from '@/assets/img/tabBarImages'
import { Image } from '@/components/pictures/Image'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Inert } from '@/components/sight/Inert'
import { Core } from '@/core/Core'
import { Store } from '@/core/Store'
import { appTheme } from '@/core/theme/appTheme'
import { onKeyboardChange } from '@/platform/keyboard'
import { navigator } from '../route/navigator'
import { TabCell } from './TabCell'

type Props = {
  /** The highlighted cell. */
  tab?: number
  /** Whether the trade panel is open. It then covers the bar, which is pinned to the screen's edge. */
  isPinned: boolean
  onTrade: () => void
  /** Before each press that does something. */
  onTouch?: () => void
}

const cells = ['market', 'trade', 'assets'] as const
const openMarket = () => navigator.navigate('marketTab')
const openAssets = () => navigator.navigate(Store.login ? 'assetsTab' : 'loginPage', { replace: true })

function useKeyboard() {
  const [isShown, setIsShown] = useState(false)
  useEffect(() => onKeyboardChange((height) => setIsShown(height > 0)), [])
  return isShown
}

/** The app's main menu: home, markets, trading, assets. */
export const TabBar = observer(({ tab = 0, isPinned, onTrade, onTouch }: Props) => {
  const { t } = useTranslation()
  // The same functions each time, so that only the cells whose highlight changes render again.
  const handlers = useMemo(() => {
    const press = (act: () => void) => () => {
      onTouch?.()
      act()
    }
    return { market: press(openMarket), trade: press(onTrade), assets: press(openAssets) }
  }, [onTrade, onTouch])
  // At start it isn't known yet whether the assets cell leads to the assets or to the sign-in.
  const { isConfirming } = Core.Launcher.user
  if (useKeyboard()) return null

  return (
    <Inert
      keepsFocus
      isInert={isPinned}
      style={[styles.bar, isPinned && styles.pinned]}
      accessibilityRole="tablist"
      testID="main-menu"
    >
      <TouchableOpacity
        accessibilityRole="tab"
        accessibilityLabel="Yavro"
        aria-selected={tab === 0}
        style={styles.logo}
        onPress={() => {
          onTouch?.()
          navigator.navigate('homeTab')
        }}
      >
        <Image source={tab === 0 ? pictures.logoActive : pictures.logoInactive} style={styles.logoPicture} />
      </TouchableOpacity>
      <View style={styles.cells}>
        {cells.map((name, at) => (
          <TabCell
            key={name}
            label={t(`tabMenu.${name}`)}
            picture={pictures[tab === at + 1 ? (`${name}Active` as const) : (`${name}Inactive` as const)]}
            isActive={tab === at + 1}
            isDisabled={Store.loading || (name === 'assets' && isConfirming)}
            onPress={handlers[name]}
          />
        ))}
      </View>
    </Inert>
  )
})

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 56,
    paddingRight: 8,
    backgroundColor: appTheme.colors.bottomBackground,
  },
  pinned: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  logo: { justifyContent: 'center', height: '100%', paddingHorizontal: 20 },
  logoPicture: { width: 40, height: 20 },
  cells: { flexDirection: 'row', height: '100%' },
})
