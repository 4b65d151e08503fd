/*
 * Shows the account's passkeys as a scrolling list, with a button below for making a new one and a
 * dialog that asks before one is removed. State and handlers come from `usePasskeyPage`, and the
 * component wires them to the cells, the button and the dialog. The `observer` wrapper is needed
 * because the hook reads MobX stores during render; without it a reloaded list would not appear.
 * Removal takes two steps: a cell's `onDelete` opens the dialog, and the dialog's confirm button
 * starts the request.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet, View } from 'react-native'
import { MessageDialog2 } from '@/auth/MessageDialog2'
import { useKeyboardSpace } from '@/auth/useKeyboardSpace'
import { MyTitleBar } from '@/components/bars/MyTitleBar'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { EmptyBox } from '@/components/pictures/EmptyBox'
import { FlatButton } from '@/components/press/FlatButton'
import { useOfflineNotice } from '@/components/useOfflineNotice'
import { appTheme } from '@/core/theme/appTheme'
import { PasskeyCell } from './PasskeyCell'
import { usePasskeyPage } from './usePasskeyPage'

/** The account's passkeys on all devices, and a new one for this device. */
export const PasskeyPage = observer(() => {
  const { t } = useTranslation()
  const page = usePasskeyPage()
  const keyboardSpace = useKeyboardSpace()
  useOfflineNotice()
  return (
    <View style={[styles.page, { paddingBottom: keyboardSpace }]}>
      <MyTitleBar title={t('security.home.passkey')} />
      <FlatList
        data={page.passkeys}
        keyExtractor={({ id, credentialId }) => String(id ?? credentialId)}
        initialNumToRender={6}
        maxToRenderPerBatch={8}
        contentContainerStyle={styles.list}
        ListEmptyComponent={
          <WhenKnown loader={page.awaited}>
            <EmptyBox customText={t('security.passkey.noData')} />
          </WhenKnown>
        }
        renderItem={({ item }) => (
          <PasskeyCell passkey={item} onEdit={page.handleEdit} onDelete={page.handleAskToDelete} />
        )}
      />
      <FlatButton rise containerStyle={styles.create} onPress={page.handleCreate}>
        {t('security.passkey.createButton')}
      </FlatButton>
      <MessageDialog2
        isVisible={page.isAskingToDelete}
        content={t('security.passkey.deleteWarn')}
        btnCancelText={t('security.passkey.buttonCancel')}
        btnConfirmText={t('security.passkey.buttonRemove')}
        close={page.handleKeep}
        confirm={page.handleDelete}
      />
    </View>
  )
})

/**
 * `flexGrow: 1` lets the content container fill the list even when it has no rows, so the empty
 * view gets the full height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: appTheme.colors.background },
  list: { flexGrow: 1 },
  create: { marginHorizontal: 20, marginVertical: 20 },
})
