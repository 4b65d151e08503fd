/*
 * Shows the saved addresses under a button that leads to the page for a new one, and asks before
 * one is deleted. The hook holds the id in question, so one dialog serves the whole list: an
 * entry's delete button sets the id, which opens the dialog, and the request starts from the
 * dialog's confirm button.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { Dialog, FlatButton, Text } from '@/components/uiKit'
import { navigator } from '@/navigation/route/navigator'
import { FormPage } from '../form/FormPage'
import { walletStyles } from '../walletStyles'
import { AddressEntry } from './AddressEntry'
import { useAddressBook } from './useAddressBook'

/** The saved withdrawal addresses. */
export const AddressBook = observer(() => {
  const { t } = useTranslation()
  const book = useAddressBook()
  // WhenKnown stands between the loader and the list because the hook gives an empty array while
  // there is no user, and an unloaded book must not pass for an empty one. The backdrop and the
  // cancel button share one handler, so both drop the question in the same way.
  return (
    <>
      <FormPage
        title={t('address.1')}
        footer={
          <FlatButton rise title={t('address.2')} onPress={() => navigator.navigate('addAddressPage')} />
        }
      >
        <WhenKnown loader={book.loader}>
          <View style={styles.list}>
            {book.entries.map((entry) => (
              <AddressEntry key={entry.id} entry={entry} onDelete={() => book.beforeDelAddress(entry.id)} />
            ))}
          </View>
        </WhenKnown>
      </FormPage>
      <Dialog isVisible={book.isAsking} hideClose animationType="slide" onBackdropPress={book.cancel}>
        <Text style={styles.question}>{t('address.12')}</Text>
        <View style={walletStyles.row}>
          <FlatButton
            rise
            title={t('app.confirm')}
            containerStyle={walletStyles.fill}
            loading={book.isDeleting}
            onPress={book.deleteAddress}
          />
          <FlatButton fall title={t('app.cancel')} containerStyle={walletStyles.fill} onPress={book.cancel} />
        </View>
      </Dialog>
    </>
  )
})

const styles = StyleSheet.create({
  list: { gap: 12 },
  question: { marginBottom: 28, textAlign: 'center', fontSize: 16 },
})
