/*
 * Keeps the display names of social accounts in memory and in the key-value store, together with
 * flags that other screens read after a social sign-in. Names load when the store is created, and
 * each `setName` writes them back. Signing out clears names and sign-in flags alike. The rest of
 * the app shares the single `ThirdParty` instance.
 */
import { makeAutoObservable, reaction } from 'mobx'
import { Store } from '@/core/Store'
import { keyValueStore } from '@/platform/keyValueStore'

export const thirdTerminal = 'NATIVE'

const key = '_thirdPartyUser_'
const LOGIN_TYPE = { FACEBOOK: 'FACEBOOK', GOOGLE: 'GOOGLE', TWITTER: 'TWITTER', APPLE: 'APPLE' } as const
export type Source = keyof typeof LOGIN_TYPE

const nameFields = {
  FACEBOOK: 'facebookName',
  GOOGLE: 'googleName',
  TWITTER: 'twitterName',
  APPLE: 'appleName',
} as const
const sources = Object.values(LOGIN_TYPE)

/** The names of the user's linked social accounts, and what a social sign-in leaves for the next screens. */
export class ThirdPartyStore {
  facebookName = ''
  googleName = ''
  twitterName = ''
  appleName = ''
  isShowEmailVerify = false
  /** While both are set, the user has yet to be asked for an invitation code. */
  isFrom3Party = false
  isNewRegister = false

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    // Without the stored names the store works from memory.
    this.load().catch(() => {})
    // A reaction skips the initial value, so starting the app signed out doesn't wipe the stored
    // names; only a later change to signed out does.
    reaction(
      () => Store.login,
      (isSignedIn) => {
        if (isSignedIn) return
        this.reset()
        this.setIsFrom3Party(false)
        this.setIsNewRegister(false)
      },
    )
  }

  get LOGIN_TYPE() {
    return LOGIN_TYPE
  }

  get thirdTerminal() {
    return thirdTerminal
  }

  setName(source: Source, name: string) {
    this[nameFields[source]] = name
    // All four names share one entry, so each write has to include the unchanged ones.
    const { facebookName, googleName, twitterName, appleName } = this
    keyValueStore
      .setItem(key, JSON.stringify({ facebookName, googleName, twitterName, appleName }))
      .catch(() => {})
  }

  reset() {
    for (const source of sources) this.setName(source, '')
  }

  setIsShowEmailVerify(isShown: boolean) {
    this.isShowEmailVerify = isShown
  }

  setIsFrom3Party(flag: boolean) {
    this.isFrom3Party = flag
  }

  getIsFrom3Party() {
    return this.isFrom3Party
  }

  setIsNewRegister(flag: boolean) {
    this.isNewRegister = flag
  }

  getIsNewRegister() {
    return this.isNewRegister
  }

  private async load() {
    const kept = JSON.parse((await keyValueStore.getItem(key)) ?? '{}')
    for (const source of sources) {
      // Stored data is checked before use: a missing, empty or non-string name leaves the field as
      // it is.
      const name: unknown = kept[nameFields[source]]
      if (name && typeof name === 'string') this.setName(source, name)
    }
  }
}

export const ThirdParty = new ThirdPartyStore()
