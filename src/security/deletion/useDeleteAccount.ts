import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { VerificationStore as store } from '@/auth/verification/VerificationStore'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { navigator } from '@/navigation/route/navigator'
import { userOrLogin } from '../shared/userOrLogin'

/** The same in every language. */
const confirmationWord = 'delete'

/** Loads which checks the account requires. After a failure the previous values stay. */
async function readGuards() {
  const detail = await Core.Launcher.user.user?.getUserDetailInfo().catch(() => undefined)
  if (!detail) return
  const { kyc = 0, bindPassword = false, bindGoogle = false } = detail.user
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

  useEffect(() => {
    clearForm()
    readGuards()
    return clearForm
  }, [])

  const { isSending, handlePress: send } = useSending(async (googleCode?: string, fundPassword?: string) => {
    const user = userOrLogin()
    if (!user) return
    try {
      await user.cancelUserStatus(store.deleteAccount_identityNumber, googleCode, fundPassword)
    } catch (failure) {
      return tellFailure(failure)
    }
    toastMsgShow(t('security.home.deleteSuccess'))
    Core.Launcher.user.logout()
    navigator.navigate('homeTab')
  })

  return {
    isSending,
    handleConfirm() {
      if (store.deleteAccount_verifyWord !== confirmationWord)
        toastMsgShow(t('security.home.deleteAccountHint2'))
      else if (store.userDetail_bindPassword || store.userDetail_bindGoogle)
        store.setIsShowDeleteAccountSheet(true)
      else send()
    },
    handleSheetConfirm() {
      store.setIsShowDeleteAccountSheet(false)
      send(store.deleteAccount_googleCode, store.deleteAccount_fundPassword)
    },
  }
}
