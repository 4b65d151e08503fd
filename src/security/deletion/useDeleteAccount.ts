/*
 * Runs an account deletion from the loading of its guards to the logout. Confirm checks the word
 * first, then opens the sheet for an account with a password or authenticator, or sends directly
 * for one without. A failed request leaves the form as typed for another try, while a successful
 * one logs out and goes to the home tab.
 */
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import type { User } from '@/account/user/User'
import { VerificationStore as store } from '@/auth/verification/VerificationStore'
import { useLoader } from '@/components/useLoader'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { Store } from '@/core/Store'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { userOrLogin } from '@/navigation/route/userOrLogin'

/** The same in every language. */
const confirmationWord = 'delete'

/** Loads which proofs the account asks for. */
async function readGuards(user: User) {
  // A value left out of the answer counts as a guard the account does not have: level 0, no fund
  // password, no authenticator.
  const { kyc = 0, bindPassword = false, bindGoogle = false } = (await user.getUserDetailInfo()).user
  store.setUserDetail_kyc(kyc)
  store.setUserDetail_bindPassword(bindPassword)
  store.setUserDetail_bindGoogle(bindGoogle)
}

function clearForm() {
  store.deleteAccount_init()
  store.setIsShowDeleteAccountSheet(false)
}

export function useDeleteAccount() {
  const { t } = useTranslation()
  const { user: owner } = Core.Launcher.user
  // The user is asserted to exist, so this relies on the loader staying idle while its key is
  // undefined.
  const guards = useLoader(() => readGuards(owner!), owner ? Store.shownLoginTurn : undefined)

  // The store outlives the page: clearing on entry drops leftovers, and clearing on exit removes
  // the typed proofs.
  useEffect(() => {
    clearForm()
    return clearForm
  }, [])

  const { isSending, handlePress: send } = useSending(async (googleCode?: string, fundPassword?: string) => {
    const user = userOrLogin()
    if (!user) return
    try {
      // An account that skipped the sheet sends both the code and the password as undefined.
      await user.cancelUserStatus(store.deleteAccount_identityNumber, googleCode, fundPassword)
    } catch (failure) {
      return tellFailure(failure)
    }
    toastMsgShow(t('security.home.deleteSuccess'))
    Core.Launcher.user.logout()
    navigator.navigate('homeTab')
  })

  return {
    guards: owner ? guards : undefined,
    isSending,
    handleConfirm() {
      if (store.deleteAccount_verifyWord !== confirmationWord)
        toastMsgShow(t('security.home.deleteAccountHint2'))
      else if (store.userDetail_bindPassword || store.userDetail_bindGoogle)
        store.setIsShowDeleteAccountSheet(true)
      else send()
    },
    handleSheetConfirm() {
      // Hiding the sheet does not clear its fields, so both proofs can still be read for the
      // request.
      store.setIsShowDeleteAccountSheet(false)
      send(store.deleteAccount_googleCode, store.deleteAccount_fundPassword)
    },
  }
}
