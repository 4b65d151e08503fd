import { when } from 'mobx'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { RemoteConfig } from '@/core/config/RemoteConfig'
import { ReferCard } from './ReferCard'
import { ReferPrizeCarousel } from './ReferPrizeCarousel'

/** The home tab's last block. The first reading of the remote switches decides whether it offers the prize pool. */
export function ReferralSlot() {
  const [hasPrizePool, setHasPrizePool] = useState(false)
  useEffect(
    () =>
      when(
        () => RemoteConfig.isRemoteConfigFetchDone,
        () => setHasPrizePool(RemoteConfig.binaryEnable),
      ),
    [],
  )
  return <View style={styles.slot}>{hasPrizePool ? <ReferPrizeCarousel /> : <ReferCard />}</View>
}

const styles = StyleSheet.create({ slot: { gap: 6, paddingVertical: 16 } })
