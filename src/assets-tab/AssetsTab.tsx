/*
 * Shows the header, a row of account tabs and the content of one account. The route's `tab` goes
 * into `useAssetsTab`, which gives back the slots, the chosen account and the handler for a tap.
 * Just the chosen account is mounted, so switching tabs unmounts the former one along with its
 * hooks and local state.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { Divider } from '@/components/pictures/Divider'
import { useScreenFocus } from '@/components/useScreenFocus'
import { ASSETS_TYPE_I18N_KEY, ASSETS_TYPE_INDEXS } from '@/earn/Assets'
import { AssetsEarn } from '@/earn/assets/AssetsEarn'
import { HomeHeader } from '@/home/header/HomeHeader'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { AccountTabs } from './AccountTabs'
import { assetStyles } from './assetStyles'
import { Margin } from './margin/Margin'
import { PerpetualAssets } from './perpetual/PerpetualAssets'
import { SpotApp } from './spot/SpotApp'
import { useLiveWallet } from './spot/useLiveWallet'
import { useAssetsTab } from './useAssetsTab'

/**
 * A component of its own, so that `useLiveWallet` runs while earn is shown and not for the whole
 * screen.
 */
const Earn = observer(() => {
  useLiveWallet()
  return <AssetsEarn isFocused={useScreenFocus()} />
})

const Accounts = observer(({ tab }: { tab?: number }) => {
  const { t } = useTranslation()
  // An empty slot is passed on as an empty label, so the later tabs keep their index and agree
  // with `ASSETS_TYPE_INDEXS`.
  const { slots, account, handleTabChange } = useAssetsTab(tab)
  return (
    <View style={assetStyles.page}>
      <HomeHeader />
      <AccountTabs
        labels={slots.map((slot) => slot && t(ASSETS_TYPE_I18N_KEY[slot]))}
        selected={ASSETS_TYPE_INDEXS[account]}
        onChange={handleTabChange}
      />
      <Divider />
      {account === 'SPOT' && <SpotApp />}
      {account === 'MARGIN' && <Margin />}
      {account === 'PERPETUAL' && <PerpetualAssets />}
      {account === 'EARN' && <Earn />}
    </View>
  )
})

/** What the user holds, one account at a time. */
export const AssetsTab = ({ route }: ScreenProps<'assetsTab'>) => <Accounts tab={route.params?.tab} />
