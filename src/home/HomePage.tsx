import { memo } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { Divider } from '@/components/pictures/Divider'
import { HomeMarketList } from '@/market/home/HomeMarketList'
import { HomeBanner } from './banners/HomeBanner'
import { AnnouncementTicker } from './notices/AnnouncementTicker'
import { ReferralSlot } from './referral/card/ReferralSlot'
import { HomeShortcutGrid } from './shortcuts/HomeShortcutGrid'

type Props = { setShowWithdrawSheet: (isShown: boolean) => void }

/**
 * The content under the header. It is a list without rows, because the market list can't be nested in a
 * scroll view.
 */
export const HomePage = memo((setShow: Props) => (
  <FlatList
    data={null}
    renderItem={null}
    showsVerticalScrollIndicator={false}
    ListHeaderComponent={
      <>
        <HomeBanner />
        <AnnouncementTicker />
        <HomeShortcutGrid setShow={setShow} />
        <Divider />
        <View style={styles.markets}>
          <HomeMarketList />
        </View>
        <Divider />
        <ReferralSlot />
      </>
    }
  />
))

const styles = StyleSheet.create({ markets: { paddingVertical: 8 } })
