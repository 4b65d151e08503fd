/*
 * Gathers the zh-CN text sections into one object, the default export. Each section is a module of
 * its own that exports a constant, and shorthand properties turn the constant's name into the
 * top-level key, so the texts of app are found under app. Renaming an export therefore also
 * renames the first part of each lookup path into that section. The module only combines
 * references and changes no text.
 */
import { about } from './zh-CN/about'
import { address } from './zh-CN/address'
import { alert } from './zh-CN/alert'
import { announcement } from './zh-CN/announcement'
import { app } from './zh-CN/app'
import { assets } from './zh-CN/assets'
import { assetsTab } from './zh-CN/assetsTab'
import { auth } from './zh-CN/auth'
import { bottomSheet } from './zh-CN/bottomSheet'
import { calendar } from './zh-CN/calendar'
import { checkbox } from './zh-CN/checkbox'
import { coinGlass } from './zh-CN/coinGlass'
import { common } from './zh-CN/common'
import { customized } from './zh-CN/customized'
import { drawer } from './zh-CN/drawer'
import { earn } from './zh-CN/earn'
import { header } from './zh-CN/header'
import { home } from './zh-CN/home'
import { kit } from './zh-CN/kit'
import { language } from './zh-CN/language'
import { login } from './zh-CN/login'
import { marginHistory } from './zh-CN/marginHistory'
import { market } from './zh-CN/market'
import { modal } from './zh-CN/modal'
import { network } from './zh-CN/network'
import { notification } from './zh-CN/notification'
import { options } from './zh-CN/options'
import { perpetual } from './zh-CN/perpetual'
import { perpetualInfoKey } from './zh-CN/perpetualInfoKey'
import { pickerModal } from './zh-CN/pickerModal'
import { privacyPolicy } from './zh-CN/privacyPolicy'
import { product } from './zh-CN/product'
import { productInfoKey } from './zh-CN/productInfoKey'
import { refer } from './zh-CN/refer'
import { rewardHub } from './zh-CN/rewardHub'
import { security } from './zh-CN/security'
import { spotHistory } from './zh-CN/spotHistory'
import { spotProductInfoKey } from './zh-CN/spotProductInfoKey'
import { tabMenu } from './zh-CN/tabMenu'
import { trade } from './zh-CN/trade'
import { tradeSheet } from './zh-CN/tradeSheet'
import { tradingview } from './zh-CN/tradingview'
import { user } from './zh-CN/user'
import { verifySheet } from './zh-CN/verifySheet'

/**
 * A new section needs two entries, the import above and its name here; with the import alone its
 * texts can't be reached. The order doesn't affect lookups, since no two sections share a name.
 */
const zhCNDictionary = {
  assetsTab,
  auth,
  kit,
  app,
  about,
  refer,
  common,
  customized,
  network,
  login,
  language,
  user,
  drawer,
  header,
  home,
  market,
  trade,
  coinGlass,
  tradingview,
  rewardHub,
  product,
  options,
  tradeSheet,
  assets,
  announcement,
  marginHistory,
  spotHistory,
  perpetual,
  notification,
  security,
  address,
  bottomSheet,
  checkbox,
  pickerModal,
  verifySheet,
  tabMenu,
  modal,
  alert,
  productInfoKey,
  spotProductInfoKey,
  perpetualInfoKey,
  privacyPolicy,
  calendar,
  earn,
}

export default zhCNDictionary
