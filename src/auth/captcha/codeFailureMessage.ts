import i18next from 'i18next'
import { failureMessage } from '@/core/net/failureMessage'

/**
 * The failure message of an operation whose code is checked first. A refused check has no message of its own.
 */
export const codeFailureMessage = (failure: unknown) =>
  Array.isArray(failure) && failure.includes('error.verify_fail')
    ? i18next.t('user.third.errorVerify')
    : failureMessage(failure)
