import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { Keyboard } from 'react-native'
import { Biometrics, type PasskeyCounter } from '@/auth/Biometrics'
import { useOwnSheet } from '@/auth/verification/useOwnSheet'
import { useSupportHandOff } from '@/auth/verification/useSupportHandOff'
import { _INPUT, type OperationCall } from '@/auth/verification/VerificationCall'
import { useLatest } from '@/components/useLatest'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { tellMoneyFailure } from '@/core/net/sendMoney'
import { userGuard } from '@/core/timing/userGuard'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'
import { userOrLogin } from '@/navigation/route/userOrLogin'
import { useInFront } from '../useInFront'
import { useLeave } from '../useLeave'

/** Whoever gives up waiting, goes back and enters the same again must not send it twice. */
const guard = userGuard()

type Request = Pick<OperationCall, 'title' | 'reqParams'> & {
  /** Missing while nobody is signed in. */
  reqObj?: OperationCall['reqObj']
  /** What the user has read about the request and the server decides, such as its fee. */
  terms?: string
  /** Whether these terms still hold. It waits for the server's word. */
  checkTerms?: () => Promise<boolean>
  /** Other terms have closed the sheet, by themselves. */
  onTermsChange?: () => void
  counter: PasskeyCounter
  sendWithPasskey: (
    onSuccess: () => void,
    onFailure: (failure: unknown) => void,
    /** To be asked after the prompt, which covers the form. */
    checkTerms?: () => Promise<boolean>,
  ) => Promise<unknown>
  /** Empties the amount, so that one more press can't send it again. */
  clearAmount: () => void
}

/** Sends coins out of the account, proven by passkey or else in the verification sheet, and closes the page. */
export function useOutgoingRequest({
  title,
  reqObj,
  reqParams,
  terms,
  checkTerms = async () => true,
  onTermsChange,
  counter,
  ...form
}: Request) {
  const { t } = useTranslation()
  const isInFront = useInFront()
  const entered = JSON.stringify(reqParams)
  const shown = useLatest({ title, reqParams })
  const leave = useLeave()
  const sheet = useOwnSheet(entered)
  const tellNewTerms = useLatest(onTermsChange)
  // biome-ignore lint/correctness/useExhaustiveDependencies: other terms end the effect, and that closes the sheet.
  useEffect(() => () => void (sheet.close() && tellNewTerms.current?.()), [sheet, terms])
  useSupportHandOff()

  const handleSent = () => {
    // By itself the wallet would show the old balance for up to a minute.
    Core.Launcher.user.user?.keepUpdate()
    form.clearAmount()
    // The page stays if another one has come over it, or if the next request has been entered: that one hasn't been sent.
    if (JSON.stringify(shown.current.reqParams) === entered) leave()
  }
  // After an unknown outcome the balances have been asked for already.
  const handleFailure = (failure: unknown) => {
    if (tellMoneyFailure(failure).status === 'refused') return
    form.clearAmount()
    sheet.close()
  }

  const cb: OperationCall['cb'] = (report, failure) => {
    if (report === 'error') return handleFailure(failure)
    toastMsgShow(t('common.1'))
    handleSent()
  }

  const doTermsHold = async () => {
    const isSame = await checkTerms()
    // The session may have ended meanwhile, and nobody else says so.
    if (!isSame && isInFront()) userOrLogin()
    return isSame
  }

  const { isSending, handlePress } = useSending(
    async () => {
      if (!userOrLogin() || !reqObj) return
      // Typed on, the amount would change under the prompt or the sheet.
      Keyboard.dismiss()
      if (Biometrics.canSign(counter)) return form.sendWithPasskey(handleSent, handleFailure, doTermsHold)
      if (!(await doTermsHold()) || !isInFront()) return
      const inputArray = [_INPUT.VERIFY_CODE, _INPUT.FUND_PASSWORD]
      sheet.open({ ...shown.current, reqObj, inputArray, guard, checkTerms: doTermsHold, cb })
    },
    guard,
    // What the sheet sends is this form's own.
    () => sheet.wasOpened() || form.clearAmount(),
  )
  return { isSending, submit: handlePress }
}
