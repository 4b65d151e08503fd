import { Favor } from '@/market/Favor'
import { buildConfig } from '@/platform/buildConfig'
import { keyValueStore } from '@/platform/keyValueStore'
import { Core } from '../Core'
import { Lang } from '../language/Lang'
import { Storage } from '../Storage'
import { Store } from '../Store'
import { QuoteSubscription } from '../sockets/QuoteSubscription'
import { loadFonts } from '../theme/loadFonts'

const spotFavorites = ['BTCUSDT_CC', 'ETHUSDT_CC', 'SOLUSDT_CC', 'XRPUSDT_CC', 'ADAUSDT_CC', 'DOGUSDT_CC']

/** Everything that must be ready before the first screen renders. The engines start in the meantime. */
export async function setup() {
  Storage.storage(keyValueStore)
  await Promise.all([
    Lang.setup(),
    loadFonts(),
    Core.Launcher.user.recallSession(),
    // A star that is pressed before they are there would replace them.
    Favor.initMatketFavor(),
    Favor.initAssetsFavorList(),
  ])
  Core.Req.setDomain(buildConfig.DOMAIN)
  Core.Launcher.app.setEnv(buildConfig.PKG_ENV_TYPE)
  Store.addGroup('defMarginFavor', [])
  Store.addGroup('defBinaryFavor', [])
  Store.addSpotGroup('defSpotFavor', spotFavorites)
  Store.addPerpetualGroup('defPerpFavor', [])
  QuoteSubscription.subscribeMargin()
  Store.setLoading(true)
}
