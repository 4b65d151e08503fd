/*
 * Holds one shared, observable set of brand settings that starts with usable defaults. `setData`
 * copies a partial record over it, so fields that the record lacks keep their values.
 */
import { makeAutoObservable } from 'mobx'

/** The brand settings of the initial configuration, with these defaults until it arrives. */
class BrandSettings {
  code = ''
  local = false
  valid = false
  defaultCurrency: string | null = null
  supportCurrency: unknown = null
  geetest = false
  nameAuth = false
  defer = false
  activityDays = 0
  withdrawWeek1 = 1
  withdrawWeek2 = 2
  withdrawHour1 = 0
  withdrawHour2 = 0
  withdrawInterval = 5
  exchangeRatio = 0
  eagleTrade = 0
  eagleDefer = 0
  prizeTrade = 0
  luckyTrade = 0
  iosUrl = ''
  androidUrl = ''
  iosImageUrl = ''
  iosImageUrlCn = ''
  androidImageUrl = ''
  androidImageUrlCn = ''
  androidImageUrlMe = ''
  /** The latest versions, such as "2.4.0". */
  iosVersion = ''
  androidVersion = ''
  androidVersionMe = ''

  constructor() {
    makeAutoObservable(this)
  }

  setData(record?: Partial<BrandSettings> & Record<string, unknown>) {
    // A key named `setData` is left out, since copying it would assign over this method. A key
    // that is present but undefined still overwrites its default.
    const { setData: _, ...settings } = record ?? {}
    Object.assign(this, settings)
  }
}

export const Brand = new BrandSettings()
