import { sites } from '../desks/promotions/sites'
import { Page, type Routes } from '../routes'
import { sitePage } from './pages/sitePage'
import { testPage } from './pages/testPage'

/** Only links of the server lead to these. */
const testPages = { '/predictApp/topics/': 'Predictions', '/lotteryEvent/': 'Lucky draw' }

const pageRoute = (address: string, html: string) => [
  `GET ${address}`,
  () => new Page('text/html;charset=utf-8', html),
]

/** Small pages in place of the exchange's web sites, which the app shows inside. */
export const pageRoutes = (): Routes =>
  Object.fromEntries([
    ...Object.entries(sites).map(([address, site]) => pageRoute(address, sitePage(site))),
    ...Object.entries(testPages).map(([address, name]) => pageRoute(address, testPage(name))),
  ])
