import { useTranslation } from 'react-i18next'
import { Biometrics, type PasskeyCounter } from '@/auth/Biometrics'
import { useSupportHandOff } from '@/auth/verification/useSupportHandOff'
import { _INPUT, type OperationCall } from '@/auth/verification/VerificationCall'
import { VerificationStore } from '@/auth/verification/VerificationStore'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { tellFailure } from '@/core/net/tellFailure'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { useLeave } from '../useLeave'

type Request = Pick<OperationCall, 'title' | 'reqParams'> & {
  /** Missing while nobody is signed in. */
  reqObj?: OperationCall['reqObj']
  counter: PasskeyCounter
  sendWithPasskey: (onSuccess: () => void) => Promise<unknown>
}

/** Sends coins out of the account, proven by passkey or else in the verification sheet, and closes the page. */
export function useOutgoingRequest({ title, reqObj, reqParams, counter, sendWithPasskey }: Request) {
  const { t } = useTranslation()
  const leave = useLeave()
  const handleSent = () => {
    // By itself the wallet would show the old balance for up to a minute.
    Core.Launcher.user.user?.keepUpdate()
    leave()
  }
  useSupportHandOff()

  // After a lost answer the sheet reloads the balances itself.
  const cb: OperationCall['cb'] = (report, failure) => {
    if (report === 'success') {
      toastMsgShow(t('common.1'))
      handleSent()
    } else tellFailure(failure)
  }

  const { isSending, handlePress } = useSending(async () => {
    if (!reqObj) return
    if (Biometrics.canSign(counter)) return sendWithPasskey(handleSent)
    const inputArray = [_INPUT.VERIFY_CODE, _INPUT.FUND_PASSWORD]
    VerificationStore.initialAndShow({ title, reqObj, reqParams, inputArray, cb })
  })
  return { isSending, submit: handlePress }
}
