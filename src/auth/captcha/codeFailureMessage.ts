import i18next from 'i18next'
import { failureMessage } from '@/core/net/failureMessage'

/** The message of an operation that has its code checked first: a refused check comes without words. */
export const codeFailureMessage = (failure: unknown) =>
  Array.isArray(failure) && failure.includes('error.verify_fail')
    ? i18next.t('user.third.errorVerify')
    : failureMessage(failure)
