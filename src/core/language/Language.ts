const supported = ['en-US', 'zh-CN', 'zh-TW', 'pt-BR']

/** The language that requests ask their answers in. The app's language store keeps it in step. */
export class Language {
  private code: string | null = null

  get language() {
    return this.code
  }

  setLanguage(code: string) {
    if (supported.includes(code)) this.code = code
  }
}
