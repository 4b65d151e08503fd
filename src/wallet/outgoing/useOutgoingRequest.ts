import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { Biometrics, moneyActs, type PasskeyCounter } from '@/auth/Biometrics'
import { needFundPassword } from '@/auth/verification/needFundPassword'
import { useOwnSheet } from '@/auth/verification/useOwnSheet'
import { useSupportHandOff } from '@/auth/verification/useSupportHandOff'
import { _INPUT, type OperationCall } from '@/auth/verification/VerificationCall'
import { useInFront } from '@/components/useInFront'
import { useLatest } from '@/components/useLatest'
import { useSending } from '@/components/useSending'
import { Core } from '@/core/Core'
import { tellMoneyFailure } from '@/core/net/sendMoney'
import { userGuard } from '@/core/timing/userGuard'
import { beginAct, tellAct } from '@/core/toasts/tellAct'
import { userOrLogin } from '@/navigation/route/userOrLogin'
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
  /** Other terms have closed the sheet: the user must hear why. */
  onTermsChange?: () => void
  counter: PasskeyCounter
  sendWithPasskey: (
    onSuccess: () => void,
    onFailure: (failure: unknown) => void,
    /** To be asked after the prompt, which covers the form. */
    isStillTrue: () => Promise<boolean>,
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
  const act = moneyActs[counter]
  const isInFront = useInFront()
  const leave = useLeave()
  const sheet = useOwnSheet(JSON.stringify(reqParams))
  const tellNewTerms = useLatest(onTermsChange)
  // biome-ignore lint/correctness/useExhaustiveDependencies: other terms end the effect, and that closes the sheet.
  useEffect(() => () => void (sheet.close() && tellNewTerms.current?.()), [sheet, terms])
  useSupportHandOff()

  const handleSent = () => {
    // By itself the wallet would show the old balance for up to a minute.
    Core.Launcher.user.user?.keepUpdate()
    form.clearAmount()
    // The page stays if another one has come over it.
    leave()
  }
  // After an unknown outcome the balances have been asked for already.
  const handleFailure = (failure: unknown) => {
    if (tellMoneyFailure(failure, { act }).status === 'refused') return
    form.clearAmount()
    sheet.close()
  }

  const cb: OperationCall['cb'] = (report, failure) => {
    if (report === 'error') return handleFailure(failure)
    tellAct(act, t('common.1'))
    handleSent()
  }

  const doTermsHold = async () => {
    const isSame = await checkTerms()
    if (!isInFront()) return false
    // The session may have ended meanwhile, and nobody else says so.
    if (!isSame) userOrLogin()
    return isSame
  }
  const latestCheck = useLatest(doTermsHold)

  const { isSending, handlePress } = useSending(async () => {
    if (!userOrLogin() || !reqObj) return
    if (Biometrics.canSign(counter)) {
      if ((await Biometrics.needUser()) && isInFront())
        await form.sendWithPasskey(handleSent, handleFailure, doTermsHold)
      return
    }
    if (!(await needFundPassword(isInFront)) || !(await doTermsHold())) return
    const inputArray = [_INPUT.VERIFY_CODE, _INPUT.FUND_PASSWORD]
    beginAct(act)
    const checkLatestTerms = () => latestCheck.current()
    sheet.open({ title, reqParams, reqObj, inputArray, guard, cb, checkTerms: checkLatestTerms })
  }, guard)
  return { isSending, submit: handlePress }
}
