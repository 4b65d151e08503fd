import type { Exchange } from '../Exchange'
import type { Routes } from '../routes'
import { agentRoutes } from './agent'
import { commonRoutes } from './common'
import { contentRoutes } from './content'
import { devRoutes } from './dev'
import { earnRoutes } from './earn'
import { gameRoutes } from './game'
import { marginRoutes } from './margin'
import { pageRoutes } from './pages'
import { paymentRoutes } from './payment'
import { perpetualRoutes } from './perpetual'
import { productRoutes } from './products'
import { spotRoutes } from './spot'
import { thirdPartyRoutes } from './thirdParty'
import { userRoutes } from './user'
import { walletRoutes } from './wallet'

/** All paths, one file a family, as in the client's path table. */
export const families = (exchange: Exchange): Routes => ({
  ...devRoutes(exchange),
  ...commonRoutes(exchange),
  ...pageRoutes(),
  ...contentRoutes(exchange),
  ...userRoutes(exchange),
  ...walletRoutes(exchange),
  ...gameRoutes(exchange),
  ...marginRoutes(exchange),
  ...spotRoutes(exchange),
  ...agentRoutes(exchange),
  ...paymentRoutes(exchange),
  ...productRoutes(exchange),
  ...perpetualRoutes(exchange),
  ...thirdPartyRoutes(exchange),
  ...earnRoutes(exchange),
})
