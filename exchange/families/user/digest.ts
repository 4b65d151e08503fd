import { Refusal } from '../../http'

/** A password as it must travel: never in the clear. */
export function digest(text: string) {
  if (!/^[0-9a-f]{32}$/.test(text)) throw new Refusal('Passwords travel as MD5 digests')
  return text
}
