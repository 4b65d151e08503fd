import { languages } from './languages'

/** The servers also write traditional Chinese. */
const supported: string[] = [...Object.values(languages), 'zh-TW']

/** The language that requests ask the server for. The app's language store keeps it in sync. */
export class Language {
  private code: string | null = null

  get language() {
    return this.code
  }

  setLanguage(code: string) {
    if (supported.includes(code)) this.code = code
  }
}
