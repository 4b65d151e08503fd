/*
 * Gathers the Portuguese sections into one object, in which each import becomes a top-level key
 * and so the first part of a lookup path: 'app.save' reads the save field of app. loadDictionary
 * imports this module on demand for pt-BR and registers its default export as the translation
 * bundle. A new section needs both an import and an entry in the object.
 */
import { about } from './pt-BR/about'
import { address } from './pt-BR/address'
import { alert } from './pt-BR/alert'
import { announcement } from './pt-BR/announcement'
import { app } from './pt-BR/app'
import { assets } from './pt-BR/assets'
import { assetsTab } from './pt-BR/assetsTab'
import { auth } from './pt-BR/auth'
import { bottomSheet } from './pt-BR/bottomSheet'
import { checkbox } from './pt-BR/checkbox'
import { coinGlass } from './pt-BR/coinGlass'
import { common } from './pt-BR/common'
import { customized } from './pt-BR/customized'
import { drawer } from './pt-BR/drawer'
import { earn } from './pt-BR/earn'
import { header } from './pt-BR/header'
import { home } from './pt-BR/home'
import { kit } from './pt-BR/kit'
import { language } from './pt-BR/language'
import { login } from './pt-BR/login'
import { marginHistory } from './pt-BR/marginHistory'
import { market } from './pt-BR/market'
import { modal } from './pt-BR/modal'
import { network } from './pt-BR/network'
import { notification } from './pt-BR/notification'
import { options } from './pt-BR/options'
import { perpetual } from './pt-BR/perpetual'
import { perpetualInfoKey } from './pt-BR/perpetualInfoKey'
import { pickerModal } from './pt-BR/pickerModal'
import { product } from './pt-BR/product'
import { productInfoKey } from './pt-BR/productInfoKey'
import { refer } from './pt-BR/refer'
import { rewardHub } from './pt-BR/rewardHub'
import { security } from './pt-BR/security'
import { spotHistory } from './pt-BR/spotHistory'
import { spotProductInfoKey } from './pt-BR/spotProductInfoKey'
import { tabMenu } from './pt-BR/tabMenu'
import { trade } from './pt-BR/trade'
import { tradeSheet } from './pt-BR/tradeSheet'
import { tradingview } from './pt-BR/tradingview'
import { user } from './pt-BR/user'
import { verifySheet } from './pt-BR/verifySheet'

/**
 * Shorthand properties tie each key to the section's export name, so renaming an export also
 * changes the lookup path. loadDictionary merges this object shallowly: a section here replaces a
 * whole section of the same name already registered for the language. It also passes skipCopy, so
 * i18next works with these very section objects and they must not be changed after loading.
 */
const ptBRDictionary = {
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
  productInfoKey,
  alert,
  bottomSheet,
  perpetualInfoKey,
  spotProductInfoKey,
  options,
  tradeSheet,
  assets,
  address,
  tabMenu,
  perpetual,
  spotHistory,
  marginHistory,
  announcement,
  notification,
  security,
  checkbox,
  pickerModal,
  verifySheet,
  modal,
  earn,
}

/**
 * loadDictionary reads the default property of the imported module, so this has to stay the
 * default export.
 */
export default ptBRDictionary
