import { about } from './pt-BR/about'
import { app } from './pt-BR/app'
import { auth } from './pt-BR/auth'
import { coinGlass } from './pt-BR/coinGlass'
import { common } from './pt-BR/common'
import { drawer } from './pt-BR/drawer'
import { header } from './pt-BR/header'
import { home } from './pt-BR/home'
import { kit } from './pt-BR/kit'
import { language } from './pt-BR/language'
import { login } from './pt-BR/login'
import { market } from './pt-BR/market'
import { network } from './pt-BR/network'
import { options } from './pt-BR/options'
import { product } from './pt-BR/product'
import { refer } from './pt-BR/refer'
import { rewardHub } from './pt-BR/rewardHub'
import { trade } from './pt-BR/trade'
import { tradeSheet } from './pt-BR/tradeSheet'
import { tradingview } from './pt-BR/tradingview'
import { user } from './pt-BR/user'

const ptBRDictionary = {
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
}

export default ptBRDictionary
