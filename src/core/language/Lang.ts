import dayjs from 'dayjs'
import 'dayjs/locale/pt'
import 'dayjs/locale/zh-cn'
import i18next from 'i18next'
import { makeAutoObservable, runInAction } from 'mobx'
import { loadDictionary } from '@/i18n/loadDictionary'
import { device } from '@/platform/device'
import { keyValueStore } from '@/platform/keyValueStore'
import { Core } from '../Core'
import { toastMsgShow } from '../toasts/toastMsgShow'
import { initI18n } from './initI18n'

const storedUnder = '_yv_lang'
const defaultLanguage = 'en-US'
const support = { enUS: defaultLanguage, zhCN: 'zh-CN', ptBR: 'pt-BR' } as const

const dateLocales: Record<string, string> = { 'zh-CN': 'zh-cn', 'pt-BR': 'pt' }
export const datePickerLocaleMap: Record<string, string> = {
  'en-US': 'en',
  'zh-CN': 'zh-Hans',
  'pt-BR': 'pt',
}

/** The language nearest to what the device speaks, such as "zh-CN" for "zh-TW". */
function nearest(tag?: string) {
  if (/^zh/i.test(tag ?? '')) return support.zhCN
  return /^pt/i.test(tag ?? '') ? support.ptBR : tag
}

/** The language of the app's texts. */
export class Language {
  /** Null until the start has chosen. */
  language: string | null = null
  private turn = 0

  constructor(private readonly systemLang = device.languages()[0]) {
    makeAutoObservable<this, 'systemLang' | 'turn'>(this, { systemLang: false, turn: false })
  }

  get support() {
    return support
  }

  get defaultLanguage() {
    return defaultLanguage
  }

  get datePickerLocale() {
    return datePickerLocaleMap[this.language ?? ''] ?? 'en'
  }

  getLang(code: unknown): string {
    return Object.values<unknown>(support).includes(code) ? String(code) : defaultLanguage
  }

  /** Takes the user's last choice, else the device's language, and starts the texts in it. */
  async setup() {
    const language = this.getLang((await this.kept()) ?? nearest(this.systemLang))
    this.take(language)
    await initI18n(language)
  }

  /** Switches all texts at once, which is when the new ones have been loaded. */
  async setLanguage(code: string) {
    const turn = ++this.turn
    try {
      await loadDictionary(code, i18next)
    } catch {
      toastMsgShow(i18next.t('network.disconnect'))
      return
    }
    if (turn !== this.turn) return
    await i18next.changeLanguage(code)
    if (turn !== this.turn) return
    runInAction(() => this.take(code))
    keyValueStore.setItem(storedUnder, JSON.stringify(code)).catch(() => {})
    // The server writes these in the language of the request.
    Core.Launcher.app.updateCarousel()
    Core.Launcher.app.updateNotices()
  }

  private take(code: string) {
    this.language = code
    Core.Lang.setLanguage(code)
    dayjs.locale(dateLocales[code] ?? 'en')
  }

  private async kept(): Promise<unknown> {
    try {
      return JSON.parse((await keyValueStore.getItem(storedUnder)) ?? 'null')
    } catch {
      return null
    }
  }
}

export const Lang = new Language()
