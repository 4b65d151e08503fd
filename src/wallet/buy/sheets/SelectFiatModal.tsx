/*
 * Offers the currencies from the user's payment quotas in a searchable full-window list. Besides
 * the user's choice it makes one report of its own, which gives the page a currency to start with.
 * For that it has to be mounted even while hidden, and `onChange` tells the two kinds of report
 * apart by its second argument.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { ModalWindow } from '@/components/dialogs/ModalWindow'
import { ScreenEdge } from '@/components/dialogs/ScreenEdge'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { PressableOpacity, SearchBar, Text } from '@/components/uiKit'
import { Core } from '@/core/Core'
import { Screen } from '@/core/theme/Screen'
import { reach, walletStyles } from '../../walletStyles'

type Props = {
  /** The currency to report first. */
  fait?: string
  /**
   * Hides the window only; the effect below runs regardless.
   */
  visible: boolean
  close: () => void
  /**
   * `isFirstReport` is true for the automatic report and false for a tap, so that the receiver can
   * leave an existing choice alone on the former.
   */
  onChange: (fiat: string, isFirstReport: boolean) => void
}

/** The picker of the fiat currency. As soon as it knows the currencies it reports one by itself, also while hidden. */
export const SelectFiatModal = observer(({ fait, visible, close, onChange }: Props) => {
  const { t } = useTranslation()
  const [search, setSearch] = useState('')
  // A ref rather than state, because remembering the report needs no further render.
  const hasReported = useRef(false)
  const { payment } = Core.Launcher.user
  // Empty until the quotas are there. CNY is left out, and the search ignores case: "us" finds
  // "USD".
  const fiats = (payment?.quotas ?? [])
    .map(({ source }) => source)
    .filter((fiat) => fiat !== 'CNY' && fiat.toUpperCase().includes(search.toUpperCase()))

  // Runs after every render, as it has no dependency list, and waits for the first currency to
  // appear. The ref is set before the call, so a render caused by `onChange` can't report again. A
  // given `fait` wins over the first currency and is not looked up in the list.
  useEffect(() => {
    if (hasReported.current || !fiats[0]) return
    hasReported.current = true
    onChange(fait || fiats[0], true)
  })

  const selectFiat = (fiat: string) => {
    onChange(fiat, false)
    close()
  }
  return (
    <ModalWindow isVisible={visible} animationType="slide" onRequestClose={close}>
      <View style={[walletStyles.page, styles.page]}>
        <View style={[walletStyles.row, styles.search]}>
          <SearchBar
            placeholder={t('assets.modal.search')}
            value={search}
            onChangeText={setSearch}
            containerStyle={walletStyles.fill}
          />
          <PressableOpacity hitSlop={{ ...reach, left: 0 }} onPress={close}>
            <Text>{t('app.cancel')}</Text>
          </PressableOpacity>
        </View>
        <ScrollView showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled">
          <WhenKnown loader={payment?.supports}>
            {fiats.map((fiat) => (
              <PressableOpacity key={fiat} style={styles.row} onPress={() => selectFiat(fiat)}>
                <Text style={styles.code}>{fiat}</Text>
              </PressableOpacity>
            ))}
          </WhenKnown>
        </ScrollView>
        <ScreenEdge at="bottom" />
      </View>
    </ModalWindow>
  )
})

const styles = StyleSheet.create({
  page: { paddingTop: Screen.statusBarHeight, paddingHorizontal: 20 },
  search: { marginTop: 15, marginBottom: 11 },
  row: { justifyContent: 'center', height: Screen.h(50) },
  code: { fontSize: 16 },
})
