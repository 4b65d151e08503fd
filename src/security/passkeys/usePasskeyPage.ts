/*
 * Supplies the passkey page with its list, its dialog state and its handlers. Mounting schedules a
 * reload and starts two reactions on store flags; unmounting stops them and closes an open passkey
 * sheet. Creation passes the lock, the sign-in check and the fund password check before the
 * verification sheet opens, and the sheet's callback then makes the key. Editing and deleting hand
 * the chosen passkey over through fields of `Biometrics`.
 */
import { reaction } from 'mobx'
import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import type { Passkey } from '@/account/user/answers'
import { Biometrics } from '@/auth/Biometrics'
import { needFundPassword } from '@/auth/verification/needFundPassword'
import { _INPUT, isPasskeyCall, type PasskeyProof } from '@/auth/verification/VerificationCall'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { OptionSheet } from '@/components/option-sheet/OptionSheet'
import { useInFront } from '@/components/useInFront'
import { Store } from '@/core/Store'
import { navigator } from '@/navigation/route/navigator'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { PasskeyRefresh } from './PasskeyRefresh'

function createPasskey(proof: PasskeyProof) {
  // The reload scheduled on the next line also lifts this lock, 1600 + 2000 = 3600 ms from now,
  // whether or not the key was made.
  PasskeyRefresh.lockCreateButton()
  PasskeyRefresh.passkeyListUpdate()
  // The sheet takes no second press until this has settled.
  return Biometrics.enableBiometricAuth(proof)
}

function openSupport() {
  navigator.navigate('supportPage')
  // The flag goes back to false so that a later request can be seen: a MobX reaction runs its
  // effect only when the watched value changes.
  Biometrics.setIsShowForgotFundPw(false)
  PasskeyRefresh.unLockCreateButton()
}

/** Reacts to the stores' flags while the page is open. */
function followStores() {
  Biometrics.setIsForgotFundPw(true)
  PasskeyRefresh.passkeyListUpdate()
  // A reaction ignores the value it finds when it is created, so a flag that is already true on
  // opening does nothing until it has been false once.
  const ends = [
    reaction(
      () => OptionSheet.passkeyListReflash,
      (isStale) => isStale && PasskeyRefresh.passkeyListUpdate(),
    ),
    reaction(
      () => Biometrics.isShowForgotFundPw,
      (isWanted) => isWanted && openSupport(),
    ),
  ]
  return () => {
    for (const end of ends) end()
    Biometrics.setIsForgotFundPw(false)
    // The sheet holds the fund password, which must not outlive its screen.
    const { call } = VerificationStore
    // A call of another kind is left open.
    if (call && isPasskeyCall(call)) VerificationStore.hideAndReset()
  }
}

/** Call it from an observer. */
export function usePasskeyPage() {
  const { t } = useTranslation()
  const [isAskingToDelete, setIsAskingToDelete] = useState(false)
  const isInFront = useInFront()
  useEffect(followStores, [])

  const handleCreate = async () => {
    if (PasskeyRefresh.isCreateLocked) return
    const user = userOrLogin()
    if (!user || !(await needFundPassword(isInFront))) return
    VerificationStore.initialAndShow({
      title: t('security.fund.title3'),
      reqObj: user.updateFundPassword_passkey,
      reqParams: { apiType: 'BIND_PASSKEY', withdrawPw: '' },
      inputArray: [_INPUT.VERIFY_CODE, _INPUT.OLD_FUND_PASSWORD],
      cb: createPasskey,
    })
  }

  return {
    passkeys: Biometrics.passkeyList,
    // A link can open this page for a guest, whose list is never loaded.
    awaited: Store.login ? Biometrics.passkeys : undefined,
    isAskingToDelete,
    handleCreate,
    handleEdit({ name, credentialId }: Passkey) {
      Biometrics.setName_edit(name)
      Biometrics.setCredentialId_edit(credentialId)
      OptionSheet.open('PASSKEYEDIT')
    },
    handleAskToDelete({ credentialId }: Passkey) {
      Biometrics.setCredentialId_delete(credentialId)
      setIsAskingToDelete(true)
    },
    // The id stays in the store after a refusal; the next `handleAskToDelete` overwrites it.
    handleKeep: () => setIsAskingToDelete(false),
    handleDelete() {
      setIsAskingToDelete(false)
      const credentialId = Biometrics.getCredentialId_delete()
      // The button can still be pressed while the dialog fades out.
      Biometrics.setCredentialId_delete('')
      // The id has left the store before the request starts, so of two presses only the first
      // finds one to send.
      if (credentialId) Biometrics.deletePasskey({ credentialId })
    },
  }
}
