/*
 * Supplies each list sheet with its rows, its current choice and the setter that a press calls.
 * The entries are functions, so that texts and current choices are read when a sheet renders, not
 * when the module loads. A choice goes straight to the owner of the setting, such as Lang or the
 * user's wallet.
 */
import { Core } from '@/core/Core'
import { Lang } from '@/core/language/Lang'
import { TimeZone } from '@/core/time/TimeZone'
import { language as languageNames } from '@/i18n/en-US/language'
import {
  ColorBlueUpRedDown,
  ColorGreenUpRedDown,
  ColorRedUpBlueDown,
  ColorRedUpGreenDown,
  ColorTheme,
} from '../ColorTheme'
import type { OptionData } from '../lists/OptionData'
import type { OptionType } from './OptionSheet'
import { pickPhoto } from './pickPhoto'

type Translate = (key: string) => string

/**
 * The value doubles as the row's key, so the values within one sheet must differ.
 */
const rows = (texts: [value: string, text: string][]) =>
  texts.map(([value, text]) => ({ key: value, value, text }))

/** The choices of each sheet and what a choice sets. */
export const settingData: Record<Exclude<OptionType, 'PASSKEYEDIT'>, (t: Translate) => OptionData> = {
  LANGUAGE: () => ({
    // Each language is listed under its own name, whatever the current language is.
    list: rows(Object.values(Lang.support).map((code) => [code, languageNames[code]])),
    selected: Lang.language,
    updateValue: (code: string) => Lang.setLanguage(code),
  }),
  // Without a wallet no row is marked and a choice changes nothing.
  CRYPTO: (t) => ({
    list: rows([
      ['USD', t('user.currency.USD')],
      ['CNY', t('user.currency.CNY')],
    ]),
    selected: Core.Launcher.user.wallet?.fiat,
    updateValue: (fiat: string) => Core.Launcher.user.wallet?.updateFiat(fiat),
  }),
  TIMEZONE: () => ({
    list: rows(TimeZone.generateUtc().map((offset) => [offset, offset])),
    selected: TimeZone.utcOffset,
    updateValue: (offset: string) => TimeZone.setTimeZone(offset),
  }),
  COLORTHEME: (t) => ({
    list: rows([
      [ColorGreenUpRedDown, t('user.greenUpRedDown')],
      [ColorRedUpGreenDown, t('user.redUpGreenDown')],
      [ColorBlueUpRedDown, t('user.blueUpRedDown')],
      [ColorRedUpBlueDown, t('user.redUpBlueDown')],
    ]),
    selected: ColorTheme.colorMode,
    updateValue: (id: string) => ColorTheme.setColorMode(id),
  }),
  // These are actions, not a setting, so no row is marked. The values must match `PhotoSource`,
  // because `pickPhoto` compares them.
  PROFILE: () => ({
    list: rows([
      ['Camera', 'Camera'],
      ['Gallery', 'Gallery'],
    ]),
    showSelected: false,
    updateValue: pickPhoto,
  }),
}
