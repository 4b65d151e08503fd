/*
 * Builds the request bodies for the two ways to log in. Both turn the account and dialling code
 * into one username through accountName and end up with the same attempt fields.
 */
import { getIdentity } from '@/core/net/getIdentity'
import { Storage } from '@/core/Storage'
import { md5 } from '@/platform/md5'
import { accountName } from '../accountName'

export type Credentials = { account: string; password: string; countryCode?: number | string }
export type PasskeyCredentials = Omit<Credentials, 'password'> & {
  credentialId: string
  ts: number
  credentialSignature: string
}

/**
 * A function rather than a constant, so that getIdentity is called again for each login body.
 */
const attemptFields = () => ({ vHash: getIdentity(32), terminal: Storage.getPlatformOs() })

/** The body of a login with a password. */
export const passwordFields = ({ account, password, countryCode }: Credentials) => ({
  username: accountName(account, countryCode),
  password: md5(password),
  ...attemptFields(),
  plainPassword: password,
})

/** The body of a login with a passkey's signature. */
export function passkeyFields({
  account,
  countryCode,
  credentialId,
  ts,
  credentialSignature,
}: PasskeyCredentials) {
  return {
    username: accountName(account, countryCode),
    credentialId,
    ts,
    credentialSignature,
    ...attemptFields(),
  }
}
