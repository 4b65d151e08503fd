/*
 * Builds the plain record that the contact hooks read to bind or change an email address, so that
 * neither hook needs an email branch of its own.
 */
import { Biometrics } from '@/auth/Biometrics'
import { maskEmail } from '@/auth/verification/maskAddress'
import { _SELECTED_TYPE } from '@/auth/verification/VerificationCall'
import type { NewContact } from './NewContact'

export const newEmail = (email: string): NewContact => ({
  kind: 'email',
  channel: _SELECTED_TYPE.EMAIL,
  address: email,
  masked: maskEmail(email),
  requests: { check: 'verifyEmail', bind: 'setEmail', change: 'updateEmail' },
  codeParams: { type: _SELECTED_TYPE.EMAIL, email, vType: 'CHANGE_EMAIL_V2' },
  reqParams: { apiType: 'CHANGE_EMAIL_V2', email },
  addressFields: ['email'],
  passkeyCounter: 'errorCount_updateEmail',
  // The address is already bound here, so the caller adds only the code and a callback.
  changeByPasskey: (code, done) => Biometrics.signDataWithPrivateKey_updateMail(email, code, done),
})
