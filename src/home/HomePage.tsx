import { memo } from 'react'
import { FlatList, type GestureResponderEvent, StyleSheet, View } from 'react-native'
import { Divider } from '@/components/pictures/Divider'
import { HomeMarketList } from '@/market/home/HomeMarketList'
import { HomeBanner } from './banners/HomeBanner'
import { AnnouncementTicker } from './notices/AnnouncementTicker'
import { ReferralSlot } from './referral/card/ReferralSlot'
import { HomeShortcutGrid } from './shortcuts/HomeShortcutGrid'

type Props = { setShowWithdrawSheet: (isShown: boolean) => void }

/**
 * The notices and banners turn by themselves. On iPhones the list would take that for the user's own scrolling, and drop the
 * press under way. React Native's types don't know this handler.
 */
const ownTurns = {
  onScrollShouldSetResponder(event: GestureResponderEvent) {
    event.stopPropagation()
    return false
  },
}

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
      <View {...ownTurns}>
        <HomeBanner />
        <AnnouncementTicker />
        <HomeShortcutGrid setShow={setShow} />
        <Divider />
        <View style={styles.markets}>
          <HomeMarketList />
        </View>
        <Divider />
        <ReferralSlot />
      </View>
    }
  />
))

const styles = StyleSheet.create({ markets: { paddingVertical: 8 } })
