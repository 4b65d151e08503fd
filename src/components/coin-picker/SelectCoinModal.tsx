/*
 * Lets the user pick a coin from trending chips or from a searchable list. `offeredCoins` narrows
 * the coins to those that fit the filter, and both chips and list are built from that result. A
 * choice goes to `onChange` or else opens the route in `path`, and then the picker closes. The
 * search text is held by the outer component, and the inner one does the drawing and reads the
 * stores.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList, Platform, StyleSheet, View } from 'react-native'
import { AssetIcons } from '@/assets/AssetIcons'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { navigator } from '@/navigation/route/navigator'
import { ModalWindow } from '../dialogs/ModalWindow'
import { ScreenEdge } from '../dialogs/ScreenEdge'
import { Input } from '../inputs/Input'
import { WhenKnown } from '../lists/WhenKnown'
import { EmptyBox } from '../pictures/EmptyBox'
import { SvgXml } from '../pictures/SvgXml'
import { TouchableOpacity } from '../press/TouchableOpacity'
import { Text } from '../text/Text'
import { CoinRow } from './CoinRow'
import {
  type CoinChoice,
  type CoinFilter,
  choiceOf,
  offeredCoins,
  offerLoader,
  searchCoins,
  trendingChoiceOf,
  trendingCoins,
} from './coinChoices'

type Props = {
  visible: boolean
  /**
   * Called after each choice as well as on cancel. The parent must then set `visible` to false, as
   * the picker doesn't hide itself.
   */
  close: () => void
  /**
   * Decides which coins are offered and also which loader the empty list waits for.
   */
  filter: CoinFilter
  /** The route that opens with the choice, unless `onChange` takes it. */
  path?: 'depositPage' | 'buyPage' | 'transferPage'
  /**
   * When set, `path` is not used.
   */
  onChange?: (choice: CoinChoice) => void
}

/** The full-screen picker of a coin for a deposit, a withdrawal and the like. */
export const SelectCoinModal = observer((props: Props) => {
  // Kept from one opening to the next.
  const [search, setSearch] = useState('')
  return (
    <ModalWindow isVisible={props.visible} animationType="slide" onRequestClose={props.close}>
      <Picker {...props} search={search} setSearch={setSearch} />
    </ModalWindow>
  )
})

/**
 * The search text is passed in because the state of `Picker` would be lost if the window unmounts
 * it.
 */
type PickerProps = Props & { search: string; setSearch: (text: string) => void }

/**
 * An observer of its own, since the outer one doesn't track what is read in here. That way the
 * open list fills when the wallet's coins arrive.
 */
const Picker = observer(({ close, filter, path, onChange, search, setSearch }: PickerProps) => {
  const { t } = useTranslation()
  // Computed on each render, so it follows the stores.
  const offered = offeredCoins(filter)
  // Chips and rows both end here, so they treat a choice the same way. With neither `onChange` nor
  // `path` it just closes.
  const choose = (choice: CoinChoice) => {
    if (onChange) onChange(choice)
    else if (path) navigator.navigate(path, choice)
    // Comes last, so the choice has been handed on before the parent hides the picker.
    close()
  }

  // The chips use `offered` and the list uses the search result: with USDT and BTC offered, typing
  // 'usd' leaves one row but both coins available to the chips. `keyboardShouldPersistTaps` lets
  // the first tap on a row choose it while the keyboard is open. An empty list may mean that the
  // offer isn't loaded yet, so `WhenKnown` guards the empty picture and offers another try after a
  // failure. Codes serve as keys and must be unique.
  return (
    <View style={styles.page}>
      <View style={styles.searchRow}>
        <View style={styles.search}>
          <SvgXml xml={AssetIcons.search} width={Screen.w(12)} />
          <Input
            placeholder={t('assets.modal.search')}
            placeholderTextColor={appTheme.colors.grey5}
            autoCorrect={false}
            value={search}
            onChangeText={setSearch}
            containerStyle={styles.field}
            inputContainerStyle={styles.plainField}
            inputFontSize={14}
            renderErrorMessage={false}
          />
        </View>
        <TouchableOpacity hitSlop={{ top: 14, bottom: 14, right: 10 }} onPress={close}>
          <Text style={styles.text}>{t('app.cancel')}</Text>
        </TouchableOpacity>
      </View>
      <Text style={styles.title}>{t('assets.modal.trending')}</Text>
      <View style={styles.chips}>
        {trendingCoins(offered).map((coin) => (
          <TouchableOpacity
            key={coin}
            style={styles.chip}
            hitSlop={{ top: 9, bottom: 9 }}
            onPress={() => choose(trendingChoiceOf(coin))}
          >
            <Text style={styles.text}>{coin}</Text>
          </TouchableOpacity>
        ))}
      </View>
      <Text style={styles.title}>{t('assets.modal.listTitle')}</Text>
      <FlatList
        data={searchCoins(offered, search)}
        keyExtractor={({ code }) => code}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={
          <WhenKnown loader={offerLoader(filter)}>
            <EmptyBox style={styles.empty} />
          </WhenKnown>
        }
        renderItem={({ item, index }) => (
          <CoinRow coin={item} isFirst={index === 0} onPress={() => choose(choiceOf(item))} />
        )}
      />
      <ScreenEdge at="bottom" />
    </View>
  )
})

const { colors } = appTheme
/**
 * The page covers the whole screen, so it has to leave room for the status bar itself. With a bar
 * of 44 the top padding is 64 on iOS and 44 elsewhere.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    paddingTop: Platform.OS === 'ios' ? Screen.statusBarHeight + 20 : Screen.statusBarHeight,
    paddingHorizontal: 20,
    backgroundColor: '#121212',
  },
  searchRow: { flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 15 },
  search: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 37,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: '#2a2a2a',
  },
  field: { flex: 1 },
  plainField: { borderBottomWidth: 0 },
  text: { fontSize: 14, color: '#ffffff' },
  title: { marginTop: 28, fontSize: 16, fontWeight: '500', color: '#ffffff' },
  empty: { paddingTop: 60 },
  chips: { flexDirection: 'row', gap: 10, marginTop: 12 },
  chip: {
    paddingVertical: 4,
    paddingHorizontal: 10,
    borderRadius: 3,
    backgroundColor: colors.bottomBackground,
  },
})
