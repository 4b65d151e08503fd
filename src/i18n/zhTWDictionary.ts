/*
 * Gathers the zh-TW text sections into one object, keyed by the names of the imported constants.
 * The earn section is the exception in its origin: it comes from en-US, so a change there shows up
 * here too.
 */
import { earn } from './en-US/earn'
import { address } from './zh-TW/address'
import { announcement } from './zh-TW/announcement'
import { app } from './zh-TW/app'
import { assets } from './zh-TW/assets'
import { bottomSheet } from './zh-TW/bottomSheet'
import { common } from './zh-TW/common'
import { customized } from './zh-TW/customized'
import { drawer } from './zh-TW/drawer'
import { header } from './zh-TW/header'
import { home } from './zh-TW/home'
import { language } from './zh-TW/language'
import { login } from './zh-TW/login'
import { market } from './zh-TW/market'
import { options } from './zh-TW/options'
import { product } from './zh-TW/product'
import { rewardHub } from './zh-TW/rewardHub'
import { security } from './zh-TW/security'
import { trade } from './zh-TW/trade'
import { tradeSheet } from './zh-TW/tradeSheet'
import { user } from './zh-TW/user'

/**
 * Holds fewer sections than zhCNDictionary; perpetual, modal and alert, for instance, have no key
 * here.
 */
const zhTWDictionary = {
  app,
  common,
  login,
  language,
  user,
  drawer,
  header,
  home,
  market,
  trade,
  rewardHub,
  product,
  options,
  tradeSheet,
  assets,
  announcement,
  security,
  address,
  bottomSheet,
  customized,
  earn,
}

export default zhTWDictionary
