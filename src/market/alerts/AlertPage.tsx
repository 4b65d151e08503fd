/*
 * Lays out the alert page: tabs by kind of product, the list of the current kind, the button for a
 * new alert, and the windows that open over them. State and handlers come from useAlert, and its
 * creation part is shared by the form sheet and the coin picker. The button leads to the picker,
 * and a chosen coin then opens the sheet. Deleting one alert or all of them first raises the
 * question in the dialog, and only its confirm button runs the deletion.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { KeyboardAvoidingView, Platform, StyleSheet, View } from 'react-native'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { Tab } from '@/components/bars/Tab'
import { MessageDialog } from '@/components/dialogs/MessageDialog'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { Divider } from '@/components/pictures/Divider'
import { Underline } from '@/components/pictures/Underline'
import { FlatButton } from '@/components/press/FlatButton'
import { TouchableOpacity } from '@/components/press/TouchableOpacity'
import { Badge } from '@/components/text/Badge'
import { Text } from '@/components/text/Text'
import { appTheme } from '@/core/theme/appTheme'
import { Screen } from '@/core/theme/Screen'
import type { ScreenProps } from '@/navigation/route/routeNames'
import { AlertList } from './AlertList'
import { AlertCoinPicker } from './create/AlertCoinPicker'
import { CreateSheet } from './create/CreateSheet'
import { useAlert } from './useAlert'

const { colors, guide } = appTheme

/** The user's price alerts by kind of product. */
export const AlertPage = (props: ScreenProps<'alertPage'>) => (
  // An iPhone's keyboard would cover the price of a new alert.
  <KeyboardAvoidingView
    behavior={Platform.OS === 'ios' ? 'padding' : undefined}
    keyboardVerticalOffset={Screen.statusBarHeight}
    style={styles.all}
  >
    <Alerts {...props} />
  </KeyboardAvoidingView>
)

/**
 * The hook runs as part of this render, so the observer also tracks the observables that useAlert
 * reads. Moving the hook up into AlertPage, which is no observer, would lose those updates.
 */
const Alerts = observer(({ route }: ScreenProps<'alertPage'>) => {
  const { t } = useTranslation()
  // The route's tab index may match no tab. The page then opens on the first kind.
  const { creation, ...page } = useAlert(route.params)
  // The list is keyed by kind, so changing tabs remounts it and it starts at the top again instead
  // of keeping the other tab's scroll position. A tab with no alerts gets an empty string in place
  // of a badge, so no 0 is shown. "Delete all" appears only while the current kind has groups, and
  // it uses the same handler as a single row, with 'all' in place of an alert.
  return (
    <View style={styles.page}>
      <MyTitleBar title={t('alert.titleBar')} backgroundColor="transparent" />
      <View style={styles.tabRow}>
        <Tab
          value={page.tabIndex}
          onChange={page.handleTabChange}
          activeColor={colors.black}
          outerStyle={styles.tabs}
          textStyle={styles.tab}
        >
          {page.tabs.map(({ type, text, len }) => (
            <Tab.Item key={type}>
              {text}
              {len ? <Badge value={len} badgeStyle={styles.badge} /> : ''}
            </Tab.Item>
          ))}
        </Tab>
        {page.groups.length > 0 && (
          <TouchableOpacity hitSlop={{ top: 14, bottom: 14 }} onPress={() => page.handleOpeningDelete('all')}>
            <Text style={styles.deleteAll}>{t('alert.deleteAll')}</Text>
            <Underline type="solid" />
          </TouchableOpacity>
        )}
      </View>
      <Divider />
      <WhenKnown loader={page.awaited}>
        <AlertList key={page.kind.name} groups={page.groups} onDelete={page.handleOpeningDelete} />
      </WhenKnown>
      <FlatButton
        primary
        title={t('alert.createAlert')}
        containerStyle={styles.create}
        onPress={page.handleOpeningCreateSheet}
      />
      <CreateSheet creation={creation} />
      <AlertCoinPicker
        visible={creation.selectCoinVisible}
        kind={page.kind}
        onPress={creation.handleSelectingCoin}
        onClose={creation.handleClosingSelectCoin}
      />
      <MessageDialog
        hideClose
        isVisible={page.isAsking}
        source={false}
        content={page.question}
        contentAlign="left"
        btnText={t('app.delete')}
        cancelBtnText={t('app.cancel')}
        confirm={page.handleDelete}
        close={page.handleClosingDelete}
      />
    </View>
  )
})

/**
 * The tabs take the free width of their row, which pushes "delete all" to its right end.
 */
const styles = StyleSheet.create({
  all: { flex: 1 },
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.background },
  tabRow: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20 },
  tabs: { flex: 1 },
  tab: { fontSize: guide.fontSize.L },
  badge: { minWidth: 18, marginLeft: 5, backgroundColor: colors.grey6 },
  deleteAll: { fontSize: guide.fontSize.S, color: colors.grey5 },
  create: { marginHorizontal: 20, marginTop: 12, marginBottom: 20 },
})
