/*
 * Draws the modal in which a country is searched and picked. The outer component decides whether
 * the list exists, and the inner one keeps the search text and filters the countries on each
 * render. A tapped row goes to onChoose, while Cancel and the system's close request go to
 * onClose. Neither closes the window here: the owner must turn isOpen false.
 */
import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import type { Country } from '@/account/App'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { ScreenEdge } from '@/components/dialogs/ScreenEdge'
import { SearchBar } from '@/components/inputs/SearchBar'
import { FlatList } from '@/components/lists/FlatList'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { PressableOpacity } from '@/components/press/PressableOpacity'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import { countryName, searchCountries } from './countries'

type Props = {
  isOpen: boolean
  /** None while they load. */
  countries: Country[]
  /**
   * Gets the whole country, since the caller needs its id as well as its dialling code.
   */
  onChoose: (country: Country) => void
  /**
   * Called for Cancel and for the system's back action; nothing has been chosen then.
   */
  onClose: () => void
}

/** The full-screen list of countries and their dialling codes. */
export const CountryList = (props: Props) => (
  <ModalWindow isVisible={props.isOpen} animationType="slide" onRequestClose={props.onClose}>
    {props.isOpen && <List {...props} />}
  </ModalWindow>
)

/**
 * Mounted only while the window is open, so each opening starts with an empty search and the
 * unfiltered list. An empty result is drawn in two ways: with no countries at all the spinner
 * turns, with countries but no match the empty box shows.
 */
function List({ countries, onChoose, onClose }: Props) {
  const { t } = useTranslation()
  const [text, setText] = useState('')
  return (
    <View style={styles.page}>
      <Text style={styles.title} accessibilityRole="header">
        {t('bottomSheet.areaTitle')}
      </Text>
      <View style={styles.searchRow}>
        <SearchBar
          containerStyle={styles.search}
          placeholder={t('bottomSheet.search')}
          value={text}
          onChangeText={setText}
        />
        <PressableOpacity hitSlop={{ top: 13, bottom: 13, left: 8, right: 12 }} onPress={onClose}>
          <Text>{t('app.cancel')}</Text>
        </PressableOpacity>
      </View>
      <FlatList
        data={searchCountries(countries, text)}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.rows}
        ListEmptyComponent={
          countries.length ? <EmptyBox /> : <ActivityIndicator style={styles.wait} color={colors.black} />
        }
        renderItem={({ item }) => (
          <PressableOpacity style={styles.row} onPress={() => onChoose(item)}>
            <Text style={styles.name} numberOfLines={1}>
              {countryName(item)}
            </Text>
            <Text style={styles.code}>+{item.countryCode}</Text>
          </PressableOpacity>
        )}
      />
      <ScreenEdge at="bottom" />
    </View>
  )
}

const { colors, guide } = appTheme
/**
 * rows grows to the full height, which gives the spinner, with its flex of 1, room to sit in the
 * middle while the list is empty.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: Screen.statusBarHeight, backgroundColor: colors.background },
  title: { marginTop: 20, marginHorizontal: 20, fontSize: guide.fontSize.L },
  searchRow: { flexDirection: 'row', alignItems: 'center', gap: 14, margin: 20, marginBottom: 8 },
  search: { flex: 1 },
  rows: { flexGrow: 1, paddingBottom: 20 },
  wait: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 20,
    height: 52,
    marginHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: colors.grey2,
  },
  name: { flexShrink: 1, fontSize: guide.fontSize.M },
  code: { fontSize: guide.fontSize.M, color: colors.grey8 },
})
