// Enforces the layers ("floors"): a file imports only from its own floor and those below it. Types may come
// from anywhere (they vanish at run time), and tests may import anything.
const { existsSync, readdirSync, readFileSync } = require('node:fs')
const path = require('node:path')

// Lowest first. Folders on one line share a floor; `apart` ones don't import each other.
const floors = [
  { folders: ['platform'] },
  { folders: ['i18n', 'assets'] },
  { folders: ['core'] },
  { folders: ['models', 'account'], apart: true },
  { folders: ['navigation/route'] },
  { folders: ['components'] },
  {
    folders: [
      'market',
      'product',
      'trade',
      'chart',
      'home',
      'assets-tab',
      'wallet',
      'earn',
      'auth',
      'security',
    ],
    isScreens: true,
  },
  { folders: ['navigation'] },
  { folders: ['core/app'] },
]

// The screens' floor has two levels: stores and functions (.ts) below, views (.tsx) above. Its folders may
// import each other's stores freely, but only these views, listed by file or by folder:
const placed = {
  security: [
    'auth/SheetField',
    'auth/MessageDialog2',
    'auth/country/AreaDropdown',
    'auth/verification/CodeHelpDialog',
  ],
  earn: ['market/list/sorting/SortItem'],
  home: ['market/home/HomeMarketList'],
  product: ['trade/demo/DemoBadge', 'chart/Chart', 'chart/feeds/FeedTabs', 'chart/insight/CoinGlass'],
  trade: [
    'product/title/PageTitleBar',
    'product/LiveFigure',
    'product/quote/PairQuotes',
    'product/tabs/TabHeader',
    'product/info/InfoList',
    'chart/MarketClosedBadge',
    'product/ProductPage',
    'market/drawer/DrawerLayout',
    'chart/Chart',
    'chart/feeds/FeedTabs',
  ],
  'assets-tab': ['home/header/HomeHeader', 'earn/assets/AssetsEarn'],
  wallet: ['home/header/WithdrawSheet'],
}
// Index files that only re-export views.
const gatherers = ['trade/sheet/edit/PositionEditSheets.ts']

const rooms = floors
  .flatMap(({ folders, ...kind }, floor) => folders.map((folder) => ({ folder, floor, ...kind })))
  .sort((a, b) => b.folder.length - a.folder.length)

const roomOf = (file) => rooms.find(({ folder }) => file === folder || file.startsWith(folder + '/'))

const source = path.join(__dirname, '..', 'src')
const statement = /^\s*(import|export)\s+(?!type\b)([^'"]*?\bfrom\s*)?['"]([^'"]+)['"]/gm
const later = /\b(?:import|require)\(\s*['"]([^'"]+)['"]/g
const onlyTypes = (names = '') => /^\{(\s*type\s[^,}]+,?)+\s*\}/.test(names.trim())

function importsOf(file) {
  const text = readFileSync(path.join(source, file), 'utf8')
  const atOnce = [...text.matchAll(statement)].filter(([, , names]) => !onlyTypes(names))
  return [...atOnce.map(([, , , target]) => target), ...[...text.matchAll(later)].map(([, target]) => target)]
    .map((target) => {
      if (target.startsWith('@/')) return target.slice(2)
      if (target.startsWith('@exchange/')) return target
      return target.startsWith('.') ? path.posix.join(path.posix.dirname(file), target) : undefined
    })
    .filter(Boolean)
}

function breach(file, target) {
  if (target.startsWith('@exchange/') || target.startsWith('..'))
    return 'the app never imports the stand-in exchange'
  const [from, to] = [roomOf(file), roomOf(target)]
  if (!from) return 'this folder has no floor in scripts/floors.cjs'
  if (!to || from === to) return undefined
  if (to.floor > from.floor) return `${from.folder}/ stands below ${to.folder}/`
  if (to.floor === from.floor && from.apart) return `${from.folder}/ and ${to.folder}/ stand apart`
  return to.isScreens && from.isScreens && isView(target) ? viewBreach(file, target, from, to) : undefined
}

const isView = (target) =>
  existsSync(path.join(source, target + '.tsx')) || gatherers.includes(target + '.ts')

function viewBreach(file, target, from, to) {
  if (!isView(file.replace(/\.tsx?$/, ''))) return 'stores and functions stand below the views'
  const isPlaced = placed[from.folder]?.some((view) => target === view || target.startsWith(view + '/'))
  return from === to || isPlaced ? undefined : `${from.folder}/ places no such view (see \`placed\`)`
}

const files = readdirSync(source, { recursive: true })
  .map((file) => file.split(path.sep).join('/'))
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file) && !file.startsWith('testing/'))

const breaches = files.flatMap((file) =>
  importsOf(file)
    .map((target) => ({ target, why: breach(file, target) }))
    .filter(({ why }) => why)
    .map(({ target, why }) => `src/${file} imports ${target}: ${why}`),
)

for (const line of breaches) console.error(line)
if (breaches.length) process.exit(1)
