import { makeAutoObservable, observableRef } from 'mobx'
import type { PickedPhoto } from '@/platform/photoPicker'

const OPTION_TYPE = {
  LANGUAGE: 'LANGUAGE',
  /** The fiat currency. */
  CRYPTO: 'CRYPTO',
  PROFILE: 'PROFILE',
  TIMEZONE: 'TIMEZONE',
  COLORTHEME: 'COLORTHEME',
  PASSKEYEDIT: 'PASSKEYEDIT',
} as const
export type OptionType = keyof typeof OPTION_TYPE

/** Which personal-settings sheet is open, and the sheets' results. */
export class OptionSheetStore {
  type: OptionType | '' = ''
  visible = false
  /** The picture picked last; each pick is a new record. */
  avatarFile: Partial<PickedPhoto> = {}
  /** Whether the list of passkeys must be fetched again. */
  passkeyListReflash = false

  constructor() {
    makeAutoObservable(this, { avatarFile: observableRef }, { autoBind: true })
  }

  get OPTION_TYPE() {
    return OPTION_TYPE
  }

  open(type: OptionType) {
    this.setType(type)
    this.visible = true
  }

  close() {
    this.setType()
    this.visible = false
  }

  setType(type = '') {
    if (type === '' || Object.hasOwn(OPTION_TYPE, type)) this.type = type as OptionType | ''
  }

  reset() {
    this.close()
    this.avatarFile = {}
  }

  setAvatarFile(file: PickedPhoto) {
    this.avatarFile = { ...file }
  }

  setPasskeyListReflash(flag: boolean) {
    this.passkeyListReflash = flag
  }
}

export const OptionSheet = new OptionSheetStore()
