import { about } from './en-US/about'
import { address } from './en-US/address'
import { alert } from './en-US/alert'
import { announcement } from './en-US/announcement'
import { app } from './en-US/app'
import { assets } from './en-US/assets'
import { assetsTab } from './en-US/assetsTab'
import { auth } from './en-US/auth'
import { bottomSheet } from './en-US/bottomSheet'
import { checkbox } from './en-US/checkbox'
import { coinGlass } from './en-US/coinGlass'
import { common } from './en-US/common'
import { customized } from './en-US/customized'
import { drawer } from './en-US/drawer'
import { earn } from './en-US/earn'
import { header } from './en-US/header'
import { home } from './en-US/home'
import { kit } from './en-US/kit'
import { language } from './en-US/language'
import { login } from './en-US/login'
import { marginHistory } from './en-US/marginHistory'
import { market } from './en-US/market'
import { modal } from './en-US/modal'
import { network } from './en-US/network'
import { notification } from './en-US/notification'
import { options } from './en-US/options'
import { perpetual } from './en-US/perpetual'
import { perpetualInfoKey } from './en-US/perpetualInfoKey'
import { pickerModal } from './en-US/pickerModal'
import { privacyPolicy } from './en-US/privacyPolicy'
import { product } from './en-US/product'
import { productInfoKey } from './en-US/productInfoKey'
import { refer } from './en-US/refer'
import { rewardHub } from './en-US/rewardHub'
import { riskWarning } from './en-US/riskWarning'
import { security } from './en-US/security'
import { spotHistory } from './en-US/spotHistory'
import { spotProductInfoKey } from './en-US/spotProductInfoKey'
import { tabMenu } from './en-US/tabMenu'
import { trade } from './en-US/trade'
import { tradeSheet } from './en-US/tradeSheet'
import { tradingview } from './en-US/tradingview'
import { user } from './en-US/user'
import { userAgreement } from './en-US/userAgreement'
import { verifySheet } from './en-US/verifySheet'

const enUSDictionary = {
  assetsTab,
  auth,
  kit,
  app,
  about,
  refer,
  common,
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
  riskWarning,
  userAgreement,
  customized,
  earn,
}

export default enUSDictionary
