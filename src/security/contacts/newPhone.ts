/*
 * Builds the same kind of record as newEmail, but for a phone number, which adds the country to
 * the requests and to the address.
 */
import { Biometrics } from '@/auth/Biometrics'
import type { CountryChoice } from '@/auth/country/countries'
import { maskPhone } from '@/auth/verification/maskAddress'
import { _SELECTED_TYPE } from '@/auth/verification/VerificationCall'
import type { NewContact } from './NewContact'

/**
 * An empty phone keeps address empty instead of leaving a bare country code, because the form
 * disables Confirm on an empty address. The mask is given the joined number without its first
 * three characters.
 */
export const newPhone = ({ countryCode, countryId }: CountryChoice, phone: string): NewContact => ({
  kind: 'phone',
  channel: _SELECTED_TYPE.PHONE,
  address: phone && `${countryCode}${phone}`,
  masked: maskPhone(`${countryCode}${phone}`.slice(3)),
  requests: { check: 'verifyPhone', bind: 'bindPhoneNumber', change: 'updatePhoneNumber' },
  codeParams: { type: _SELECTED_TYPE.PHONE, countryCode, phone, vType: 'CHANGE_PHONE_V2' },
  reqParams: { apiType: 'CHANGE_PHONE_V2', countryId, countryCode, phone },
  addressFields: ['countryCode', 'phone'],
  passkeyCounter: 'errorCount_updatePhone',
  changeByPasskey: (code, done) =>
    Biometrics.signDataWithPrivateKey_updatePhone(countryId, countryCode, phone, code, done),
})
