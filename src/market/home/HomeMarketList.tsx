/*
 * Takes one `HomeList` from `useMarket` and hands the same object to tabs, column heads and rows,
 * so a choice made in one reaches the others.
 */
import { StyleSheet, View } from 'react-native'
import { HomeMarketTabs } from './HomeMarketTabs'
import { List } from './List'
import { Thead } from './Thead'
import { useMarket } from './useMarket'

/** The short market list on the home tab. */
export function HomeMarketList() {
  const list = useMarket().getResult()
  return (
    <View style={styles.list}>
      <HomeMarketTabs list={list} />
      <Thead list={list} />
      <List list={list} />
    </View>
  )
}

const styles = StyleSheet.create({ list: { flex: 1 } })
