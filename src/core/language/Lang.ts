import dayjs from 'dayjs'
import 'dayjs/locale/pt'
import 'dayjs/locale/zh-cn'
import i18next from 'i18next'
import { makeAutoObservable, runInAction } from 'mobx'
import { loadDictionary } from '@/i18n/loadDictionary'
import { device } from '@/platform/device'
import { keyValueStore } from '@/platform/keyValueStore'
import { setPageLanguage } from '@/platform/pageLanguage'
import { Core } from '../Core'
import { toastMsgShow } from '../toasts/toastMsgShow'
import { initI18n } from './initI18n'
import { languages } from './languages'

const storageKey = '_yv_lang'
const defaultLanguage = languages.enUS

const dateLocales: Record<string, string> = { 'zh-CN': 'zh-cn', 'pt-BR': 'pt' }
export const datePickerLocaleMap: Record<string, string> = {
  'en-US': 'en',
  'zh-CN': 'zh-Hans',
  'pt-BR': 'pt',
}

/** The supported language closest to the device's, such as "zh-CN" for "zh-TW". */
function nearest(tag?: string) {
  if (/^zh/i.test(tag ?? '')) return languages.zhCN
  return /^pt/i.test(tag ?? '') ? languages.ptBR : tag
}

/** The language of the app's texts. */
export class Language {
  /** Null until `setup` has chosen one. */
  language: string | null = null
  private turn = 0

  constructor(private readonly systemLang = device.languages()[0]) {
    makeAutoObservable<this, 'systemLang' | 'turn'>(this, { systemLang: false, turn: false })
  }

  get support() {
    return languages
  }

  get defaultLanguage() {
    return defaultLanguage
  }

  get datePickerLocale() {
    return datePickerLocaleMap[this.language ?? ''] ?? 'en'
  }

  getLang(code: unknown): string {
    return Object.values<unknown>(languages).includes(code) ? String(code) : defaultLanguage
  }

  /** Initialises the texts in the user's last language, or else the device's. */
  async setup() {
    const language = this.getLang((await this.kept()) ?? nearest(this.systemLang))
    this.take(language)
    await initI18n(language)
  }

  /** Loads the new dictionary, then switches all texts at once. */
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
    keyValueStore.setItem(storageKey, JSON.stringify(code)).catch(() => {})
    // The server writes these in the language of the request.
    Core.Launcher.app.updateCarousel()
    Core.Launcher.app.updateNotices()
  }

  private take(code: string) {
    this.language = code
    Core.Lang.setLanguage(code)
    setPageLanguage(code)
    dayjs.locale(dateLocales[code] ?? 'en')
  }

  private async kept(): Promise<unknown> {
    try {
      return JSON.parse((await keyValueStore.getItem(storageKey)) ?? 'null')
    } catch {
      return null
    }
  }
}

export const Lang = new Language()
