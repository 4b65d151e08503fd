/*
 * Shows the form that starts an account's deletion and, over it, the sheet that asks for the
 * remaining proofs. The fields write straight to VerificationStore and useDeleteAccount reads them
 * there, so no typed value passes through the handlers. As an observer, the page redraws when a
 * guard or the sheet's flag changes in the store.
 */
import { observer } from 'mobx-react-lite'
import { useTranslation } from 'react-i18next'
import { SheetField } from '@/auth/SheetField'
import { VerificationStore as store } from '@/auth/verification/VerificationStore'
import { WhenKnown } from '@/components/lists/WhenKnown'
import { FormFrame } from '../shared/FormFrame'
import { Note } from '../shared/Note'
import { DeleteAccountSheet } from './DeleteAccountSheet'
import { useDeleteAccount } from './useDeleteAccount'

/**
 * The identity number is asked for at exactly this level, so a level of 0 or null hides the field.
 */
const verifiedLevel = 3
/**
 * The confirmation word is compared exactly, and a keyboard that turned "delete" into "Delete"
 * would make Confirm refuse it.
 */
const asTyped = { autoCapitalize: 'none', autoCorrect: false } as const

/** Closes the account for good. */
export const DeleteAccountPage = observer(() => {
  const { t } = useTranslation()
  // guards is undefined while nobody is signed in; the button is disabled only by an explicit
  // false, so it stays enabled then.
  const { guards, isSending, handleConfirm, handleSheetConfirm } = useDeleteAccount()
  return (
    <>
      <FormFrame
        title={t('security.home.deleteAccount')}
        isDisabled={guards?.isKnown === false}
        isSending={isSending}
        onConfirm={handleConfirm}
      >
        <WhenKnown loader={guards}>
          {store.userDetail_kyc === verifiedLevel && (
            <SheetField
              {...asTyped}
              title={t('security.home.deleteAccountSubTitle1')}
              placeholder={t('security.home.deleteAccountHint1')}
              maxLength={20}
              value={store.deleteAccount_identityNumber}
              onChangeText={store.setDeleteAccount_identityNumber}
            />
          )}
          <SheetField
            {...asTyped}
            title={t('security.home.deleteAccountSubTitle2')}
            placeholder={t('security.home.deleteAccountHint2')}
            maxLength={16}
            value={store.deleteAccount_verifyWord}
            onChangeText={store.setDeleteAccount_verifyWord}
          />
        </WhenKnown>
        <Note>{t('security.home.deleteAccountNotice')}</Note>
      </FormFrame>
      {store.isShowDeleteAccountSheet && <DeleteAccountSheet onConfirm={handleSheetConfirm} />}
    </>
  )
})
