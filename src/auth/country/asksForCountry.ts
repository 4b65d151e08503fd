import { toastMsgShow } from '@/core/toasts/toastMsgShow'

/**
 * Without its dialling code a phone number names no account, or somebody else's. This tells the user to choose a missing
 * one, and returns whether it did. An e-mail address has none.
 */
export function asksForCountry(countryCode: number | string | undefined, t: (key: string) => string) {
  const isMissing = countryCode === ''
  if (isMissing) toastMsgShow(t('bottomSheet.areaTitle'))
  return isMissing
}
