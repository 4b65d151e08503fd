import i18next from 'i18next'
import type { OperationCall } from '@/auth/verification/VerificationCall'
import { failureMessage } from '@/core/net/failureMessage'
import { isUnanswered } from '@/core/net/isUnanswered'
import { networkDisconnectAlert } from '@/core/toasts/networkDisconnectAlert'
import { toastMsgShow } from '@/core/toasts/toastMsgShow'

/** Tells the user what came of the verification sheet's request. After a lost answer the sheet reloads the balances. */
export const sheetReport =
  (onSuccess: () => void): OperationCall['cb'] =>
  (report, failure) => {
    if (report === 'success') {
      toastMsgShow(i18next.t('common.1'))
      onSuccess()
    } else if (isUnanswered(failure)) networkDisconnectAlert(false)
    else toastMsgShow(failureMessage(failure))
  }
