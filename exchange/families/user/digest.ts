import { Refusal } from '../../http'

/** A password must be sent as a digest, never in plain text. */
export function digest(text: string) {
  if (!/^[0-9a-f]{32}$/.test(text)) throw new Refusal('Passwords travel as MD5 digests')
  return text
}
