/*
 * Describes the settings pages as data, which the sheet looks up by tab index and the body turns
 * into rows. The switch names are limited to fields of `TradeSettings` other than the two ratios,
 * so the body can read and flip each one in its draft. Live and demo have separate tables.
 */
import type { TradeSettings } from '@/account/user/TradeSettings'
import { DemoSettingIndex } from '../stores/DemoSheetSettings'
import { SettingIndex } from '../stores/SheetSettings'

export type SettingPage = {
  /** Whether it is a page of the margin order form, with its ratios and input mode. */
  isMargin?: boolean
  /**
   * Whether saving sends the stop-loss as its absolute value. Binary sets this although it shows
   * no ratios.
   */
  sendsRatios?: boolean
  /** The account's switches, each with its translation key. */
  switches: [name: Exclude<keyof TradeSettings, 'tp' | 'sl'>, text: string][]
  /**
   * Also the React key of the page's body, so two pages of one table must not share it.
   */
  linkText: string
}

const margin: SettingPage = {
  isMargin: true,
  sendsRatios: true,
  switches: [
    ['overnight', 'tradeSheet.margin.setOvernight'],
    ['confirmPlace', 'tradeSheet.margin.setOpenConfirm'],
    ['confirmClose', 'tradeSheet.margin.setCloseConfirm'],
  ],
  linkText: 'tradeSheet.margin.setLockConfirm',
}

/**
 * Has the margin page alone, without its overnight switch. Any other index gives undefined despite
 * the `Record` type, so callers have to check.
 */
export const demoSettingPages: Record<number, SettingPage> = {
  [DemoSettingIndex.CONTRACT]: {
    ...margin,
    switches: margin.switches.filter(([name]) => name !== 'overnight'),
  },
}

/** What each order sheet offers, by `tabIndex`. */
export const settingPages: Record<number, SettingPage> = {
  [SettingIndex.CONTRACT]: margin,
  [SettingIndex.BINARY]: {
    sendsRatios: true,
    switches: [
      ['gameConfirm', 'tradeSheet.binary.setOrderConfirmation'],
      ['gameBill', 'tradeSheet.binary.setGameBill'],
    ],
    linkText: 'tradeSheet.binary.setLockConfirm',
  },
  [SettingIndex.SPOT]: {
    switches: [
      ['spotConfirmPlace', 'tradeSheet.spot.setOpenConfirm'],
      ['spotConfirmClose', 'tradeSheet.spot.setRevokeConfirm'],
    ],
    linkText: 'tradeSheet.spot.setLockConfirm',
  },
  [SettingIndex.Perpetual]: {
    switches: [
      ['perpetualConfirmPlace', 'tradeSheet.perpetual.setOpenConfirm'],
      ['perpetualConfirmClose', 'tradeSheet.perpetual.setRevokeConfirm'],
    ],
    linkText: 'tradeSheet.perpetual.setLockConfirm',
  },
}
