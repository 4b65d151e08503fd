/*
 * Draws the contents of the verification sheet from the shared store: channel tabs, the boxes of
 * the open call, the confirm button and two dialogs. Typed text goes to the store's setters and
 * returns as each field's value, so a text that the store refuses does not stay in its box. The
 * button is enabled by `isComplete` and hands over to `store.submit`, which closes the sheet on
 * success and leaves the boxes filled on failure.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SecurityIcons } from '@/assets/SecurityIcons'
import { Tab } from '@/components/bars/Tab'
import { DividerPopUp } from '@/components/pictures/DividerPopUp'
import { FlatButton } from '@/components/press/FlatButton'
import { TitleBar } from '@/components/sheets/TitleBar'
import { SheetField } from '../SheetField'
import { AlertView } from './AlertView'
import { CodeHelpDialog } from './CodeHelpDialog'
import { useVerificationSheet } from './useVerificationSheet'
import { _INPUT } from './VerificationCall'
import { VerificationStore as store } from './VerificationStore'

/** The boxes that the open call asks for. */
export const VerificationForm = observer(() => {
  const { t } = useTranslation()
  // `sheet.dialog` is one value, compared with 'help' and with 'forgot', so the two dialogs can
  // never be open together.
  const sheet = useVerificationSheet()
  // Tabs work by index and the store by channel, so both directions must go through this same
  // list. For a user with [2], index 0 means channel 2. An index outside the list keeps the
  // current channel, and an empty list draws no tabs.
  const { channels } = sheet
  // Shared by the old and the current password box, which add their own placeholder, value and
  // setter after the spread.
  const password = {
    type: 'password',
    title: t('verifySheet.3'),
    link: { text: t('security.fund.forgot'), onPress: sheet.handleForgot },
  }
  // A box is drawn on the same `store.asks` test that `isComplete` uses, so a box that is not
  // shown cannot hold the button back. The authenticator's box may join after the sheet has
  // opened, and the button is then disabled until six digits are in it.
  return (
    <>
      <TitleBar title={store.title} showClose onPress={store.hideAndReset} />
      {channels.length > 0 && (
        <View>
          <Tab
            outerStyle={styles.tabs}
            value={channels.indexOf(store.selectedType)}
            onChange={(at) => store.setSelectedType(channels[at] ?? store.selectedType)}
          >
            {channels.map((channel) => (
              <Tab.Item key={channel}>{t(`verifySheet.type${channel}`)}</Tab.Item>
            ))}
          </Tab>
          <DividerPopUp />
        </View>
      )}
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.boxes}>
        {store.asks(_INPUT.OLD_FUND_PASSWORD) && (
          <SheetField
            {...password}
            placeholder={sheet.oldPasswordHint}
            value={store.oldWithdrawPw}
            onChangeText={store.setOldFundPassword}
          />
        )}
        {store.asks(_INPUT.FUND_PASSWORD) && (
          <SheetField
            {...password}
            placeholder={t('verifySheet.4')}
            value={store.fundPassword}
            onChangeText={store.setFundPassword}
          />
        )}
        {store.asks(_INPUT.VERIFY_CODE) && (
          <SheetField
            // The other channel needs a code of its own, so its countdown is its own too.
            key={store.selectedType}
            type="code"
            title={t('verifySheet.1')}
            link={{ text: t('verifySheet.2'), onPress: sheet.handleHelp }}
            placeholder={t(`verifySheet.placeholder${store.selectedType}`)}
            hint={sheet.hint}
            keyboardType="number-pad"
            autoComplete="one-time-code"
            value={store.code}
            onChangeText={store.setCode}
            onGetCode={store.getCode}
          />
        )}
        {store.asks(_INPUT.GOOGLE_CODE) && (
          <SheetField
            title={t('verifySheet.5')}
            placeholder={t('verifySheet.6')}
            keyboardType="number-pad"
            value={store.googleCode}
            onChangeText={store.setGoogleCode}
          />
        )}
        <FlatButton
          rise
          containerStyle={styles.confirm}
          disabled={!store.isComplete}
          loading={store.isSending}
          onPress={store.submit}
        >
          {t('app.confirm')}
        </FlatButton>
      </ScrollView>
      <View style={{ height: sheet.keyboardSpace }} />
      <CodeHelpDialog
        isVisible={sheet.dialog === 'help'}
        channel={store.selectedType}
        account={sheet.address}
        mentionsSpam={sheet.isEmail}
        onClose={sheet.handleDialogClose}
      />
      <AlertView
        show={sheet.dialog === 'forgot'}
        close={sheet.handleDialogClose}
        svg={SecurityIcons.modal_password}
        desc={t('security.fund.forgotDesc')}
        customBtn={() => (
          <FlatButton small rise onPress={store.contactCS}>
            {t('security.fund.contact')}
          </FlatButton>
        )}
      />
    </>
  )
})

const styles = StyleSheet.create({
  tabs: { height: 25, marginHorizontal: 20, marginVertical: 8 },
  boxes: { gap: 18, paddingHorizontal: 20, paddingTop: 18, paddingBottom: 30 },
  confirm: { marginTop: 6 },
})
