/*
 * Holds the id of the chosen colour scheme and turns it into the colours, arrows and preview
 * picture for rises and falls. A scheme only names a colour for each direction, and the tables
 * give that name its shade for each use, so a getter is a scheme lookup followed by a table
 * lookup. The id is read from storage in the background, and until it arrives the usual scheme
 * applies.
 */
import { action, computed, makeObservable, observable, runInAction } from 'mobx'
import { SettingIcons } from '@/assets/SettingIcons'
import { TrendIcons } from '@/assets/TrendIcons'
import { buildConfig } from '@/platform/buildConfig'
import { keyValueStore } from '@/platform/keyValueStore'

/**
 * Storage holds these ids, so with a changed value a choice stored earlier would no longer find
 * its scheme.
 */
export const ColorGreenUpRedDown = '0'
export const ColorRedUpGreenDown = '1'
export const ColorBlueUpRedDown = '2'
export const ColorRedUpBlueDown = '3'

type ColorName = 'red' | 'green' | 'blue'
type Scheme = { up: ColorName; down: ColorName; preview: 'greenUp' | 'redUp' | 'blueUp' | 'blueDown' }

const usual: Scheme = { up: 'green', down: 'red', preview: 'greenUp' }
/**
 * The key type admits null, so a lookup before the stored choice has been read simply finds
 * nothing.
 */
const schemes = new Map<string | null, Scheme>([
  [ColorGreenUpRedDown, usual],
  [ColorRedUpGreenDown, { up: 'red', down: 'green', preview: 'redUp' }],
  [ColorBlueUpRedDown, { up: 'blue', down: 'red', preview: 'blueUp' }],
  [ColorRedUpBlueDown, { up: 'red', down: 'blue', preview: 'blueDown' }],
])

/**
 * The tables are keyed by colour, not by direction: scheme '1' has `up: 'red'`, so its rise is
 * #EB3333.
 */
const text = { red: '#EB3333', green: '#55AF72', blue: '#00A5FF' }
const background = { red: '#8D3134', green: '#47915F', blue: '#00649B' }
const orderBook = { red: '#371B1C', green: '#0F2F19', blue: '#0D2B3C' }
const tradeSheet = { red: '#E24E53', green: '#55AF72', blue: '#00A5FF' }
const tradeSheetBackground = { red: '#8D3134', green: '#47915F', blue: '#296297' }
const upArrows = { red: TrendIcons.arrowRedUp, green: TrendIcons.arrowGreenUp, blue: TrendIcons.arrowBlueUp }
const downArrows = {
  red: TrendIcons.arrowRedDown,
  green: TrendIcons.arrowGreenDown,
  blue: TrendIcons.arrowBlueDown,
}

const storedUnder = 'colorMode'

/**
 * The rise and fall colours that the user chose. The getters also take another scheme's id; an unknown id
 * gives the colours of the first scheme.
 */
export class ColorThemeStore {
  /** Null until the stored choice has been read. */
  colorMode: string | null = null

  constructor() {
    // `keepAlive` holds the computed object even while nothing observes it, so plain reads also
    // get the same object.
    makeObservable(this, {
      colorMode: observable,
      riseFallTheme: computed({ keepAlive: true }),
      setColorMode: action,
    })
    // Not awaited: the store can be used at once, and `colorMode` changes when the read ends.
    this.restore()
  }

  /**
   * The colours change at once and the write follows. If it fails, the choice still holds for as
   * long as this store lives.
   */
  setColorMode(id: string) {
    this.colorMode = id
    keyValueStore.setItem(storedUnder, id).catch(() => {})
  }

  /** The same object until the scheme changes. */
  get riseFallTheme() {
    return {
      rise: this.getUpColor(),
      fall: this.getDownColor(),
      riseBackground: this.getBgUpColor(),
      fallBackground: this.getBgDownColor(),
    }
  }

  getUpColor(id?: string) {
    return text[this.scheme(id).up]
  }

  getDownColor(id?: string) {
    return text[this.scheme(id).down]
  }

  getBgUpColor(id?: string) {
    return background[this.scheme(id).up]
  }

  getBgDownColor(id?: string) {
    return background[this.scheme(id).down]
  }

  getOrderBookUpColor(id?: string) {
    return orderBook[this.scheme(id).up]
  }

  getOrderBookDownColor(id?: string) {
    return orderBook[this.scheme(id).down]
  }

  getTradeSheetUpColor(id?: string) {
    return tradeSheet[this.scheme(id).up]
  }

  getTradeSheetDownColor(id?: string) {
    return tradeSheet[this.scheme(id).down]
  }

  getTradeSheetBgUpColor(id?: string) {
    return tradeSheetBackground[this.scheme(id).up]
  }

  getTradeSheetBgDownColor(id?: string) {
    return tradeSheetBackground[this.scheme(id).down]
  }

  getUpArrowSvg(id?: string) {
    return upArrows[this.scheme(id).up]
  }

  getDownArrowSvg(id?: string) {
    return downArrows[this.scheme(id).down]
  }

  /** The picture of the scheme's candles. */
  getUpDownSvg(id?: string) {
    return SettingIcons[this.scheme(id).preview]
  }

  /**
   * An empty id counts as none. With no id and no choice yet, the key is null, which isn't in the
   * map, so `usual` is the answer.
   */
  private scheme(id?: string) {
    return schemes.get(id || this.colorMode) ?? usual
  }

  /**
   * An empty stored text gives way to the default, as a missing one does. A failed read changes
   * nothing, so the usual colours stay.
   */
  private async restore() {
    try {
      const stored = await keyValueStore.getItem(storedUnder)
      // The user may have chosen a scheme while storage was being read.
      runInAction(() => {
        // Writes only while the value is null: a '3' chosen during the read stands against a
        // stored '2'.
        this.colorMode ??= stored || buildConfig.DEFAULT_COLOR_THEME
      })
    } catch {}
  }
}

export const ColorTheme = new ColorThemeStore()
