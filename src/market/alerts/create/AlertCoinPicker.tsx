/*
 * Lists the products of one kind, narrows them by the typed text and reports the one that is
 * tapped. The entries are built again from the market rows on each render, and the search text is
 * the only state kept here. A tap calls onPress and then onClose, while cancelling calls onClose
 * alone.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { Platform, StyleSheet, View } from 'react-native'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { ScreenEdge } from '@/components/dialogs/ScreenEdge'
import { SearchBar } from '@/components/inputs/SearchBar'
import { FlatList } from '@/components/lists/FlatList'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { AlertIcon } from '../AlertIcon'
import type { AlertKind } from '../alertKinds'
import { type AlertCoin, alertCoins } from './alertCoins'

/**
 * Since onClose also follows a choice, it must not be taken as a sign that nothing was chosen.
 */
type Props = { visible: boolean; kind: AlertKind; onPress: (coin: AlertCoin) => void; onClose: () => void }

/** The full-screen product picker. Each opening remounts it, which clears the search. */
export const AlertCoinPicker = (props: Props) => (
  <ModalWindow isVisible={props.visible} animationType="slide" onRequestClose={props.onClose}>
    <Picker {...props} />
  </ModalWindow>
)

/**
 * The search state belongs to this inner component, not to AlertCoinPicker, because only the
 * content of the window goes away with it.
 */
const Picker = observer(({ kind, onPress, onClose }: Props) => {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  // Both sides are lowercased, so "eth" finds a spot entry whose searchName is ETHUSDT_CC_ETH. An
  // empty search matches every entry. The full name is displayed but is not part of the search.
  const found = alertCoins(kind).filter(({ searchName }) =>
    searchName.toLowerCase().includes(search.toLowerCase()),
  )
  // The choice goes first because it sets the new coin's chart. The close then turns the
  // multi-page flag back on, so quotes resume for the new coin and not for the one before it.
  const handlePress = (coin: AlertCoin) => {
    onPress(coin)
    onClose()
  }
  // With taps set to "handled", a row reacts to the first tap even while the keyboard is up. A
  // USDT pair shows just its base coin, and others add the quote, so the list has BTC next to
  // BTC/USD. The full name is left out where it equals the short one, as it does when no full name
  // is known.
  return (
    <View style={styles.page}>
      <View style={styles.searchRow}>
        <SearchBar
          placeholder={t('assets.modal.search')}
          autoCorrect={false}
          value={search}
          onChangeText={setSearch}
          containerStyle={styles.search}
        />
        <TouchableOpacity hitSlop={{ top: 13, bottom: 13, right: 10 }} onPress={onClose}>
          <Text>{t('app.cancel')}</Text>
        </TouchableOpacity>
      </View>
      <FlatList
        data={found}
        keyExtractor={({ id }) => id}
        initialNumToRender={16}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        ListEmptyComponent={<EmptyBox style={styles.empty} />}
        renderItem={({ item }) => (
          <TouchableOpacity style={styles.row} onPress={() => handlePress(item)}>
            <AlertIcon coin={item.icon} />
            <Text numberOfLines={1} style={styles.name}>
              {`${item.name}${item.quote === 'USDT' ? '' : `/${item.quote}`} `}
              {item.fullName !== item.name && <Text style={styles.fullName}>{item.fullName}</Text>}
            </Text>
          </TouchableOpacity>
        )}
      />
      <ScreenEdge at="bottom" />
    </View>
  )
})

const { colors, guide } = appTheme
const styles = StyleSheet.create({
  page: {
    flex: 1,
    paddingTop: Screen.statusBarHeight + (Platform.OS === 'ios' ? 20 : 0),
    paddingHorizontal: 20,
    backgroundColor: colors.background,
  },
  searchRow: { flexDirection: 'row', alignItems: 'center', gap: 12, marginTop: 15, marginBottom: 8 },
  search: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 52 },
  name: { flex: 1, fontSize: guide.fontSize.L },
  fullName: { fontSize: guide.fontSize.S, color: colors.grey5 },
  empty: { paddingTop: 60 },
})
