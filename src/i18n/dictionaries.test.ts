/*
 * Checks the dictionaries against the keys that screens use and against each other. `speak` sets
 * up a separate i18next instance for a language, with English as the fallback. The keys in use
 * come from two sources: `builtKeys` is expanded from a table kept by hand, and `keysInUse` is
 * found by scanning the source files. The first tests collect offending keys and expect an empty
 * list, so a failure names them; the last ones pin texts and lists whose shape screens depend on.
 */
import { readdirSync, readFileSync } from 'node:fs'
import path from 'node:path'
import { createInstance } from 'i18next'
import enUSDictionary from './enUSDictionary'
import { loadDictionary } from './loadDictionary'

/**
 * Each call makes its own instance, so texts loaded for one language can't hide a gap in another.
 * Lookups with `t` and `exists` fall back to English; only `getResource` shows what a language has
 * of its own.
 */
async function speak(lng: string) {
  const i18n = createInstance()
  await i18n.init({
    lng,
    fallbackLng: 'en-US',
    resources: { 'en-US': { translation: enUSDictionary } },
    nsSeparator: false,
    interpolation: { escapeValue: false },
  })
  // Awaited so that no test looks up a text before the language's own dictionary has loaded.
  await loadDictionary(lng, i18n)
  return i18n
}

/**
 * Walks nested groups down to their texts and joins the keys with dots. Arrays are walked too,
 * with the index as a key, as in `earn.ruleBottomSheet.baseRules.1.list.0`. An empty group adds no
 * path.
 */
const pathsOf = (value: object, base = ''): string[] =>
  Object.entries(value).flatMap(([key, inner]) =>
    typeof inner === 'string' ? base + key : pathsOf(inner, `${base}${key}.`),
  )

/**
 * Sorted, because a translation may put its values in another order, but not leave one out or
 * repeat it. "First {{amount}} {{currency}} for {{period}} days" gives
 * "{{amount}},{{currency}},{{period}}"; a text without placeholders gives an empty string.
 */
const placeholders = (text: string) => (text.match(/\{\{\w+\}\}|@@@/g) ?? []).sort().join()

/** Keys that screens put together from a stem and a value of the server's or the app's. */
const families = `
  announcement.type              0 1 2 3 4 5 6 7 8
  common.                        noRecord noPosition noOrder noFunds noData noAlert
  header.setting.                dark light
  language.                      en-US zh-CN zh-TW pt-BR
  verifySheet.dialog             1_1 1_2 2_1 2_2 3_1 3_2 5_1 5_2
  verifySheet.placeholder        1 2
  home.announcement.type         1 2 3 4 5 6 7 8
  home.button.                   product financial earn information margin perpetual binary spot demoTrading deposit
  home.button.                   c2c buyCrypto withdraw transfer history referral rewards binaryPrize about support
  home.button.                   faq announcement
  home.tab.                      favorites gainer losers trends
  market.favorite.               all margin binary spot perpetual
  market.margin.                 deriv 数字货币 ustock
  market.spot.                   spot Defi POS Gray POW BSC NFT 存储 Polkadot LAYER2 METAVERSE ANIMAL
  product.type.                  1 2 4 5
  product.trade.                 buy sell
  rewardHub.status.              -1 0 1
  rewardHub.rule.content.        0 1 2
  tradeSheet.                    closeAll cancelAll
  tradeSheet.btn.                buy sell up down
  tradeSheet.spot.               total amount market limit maxTradeBuyText maxTradeSellText
  tradeSheet.spot.orderDetail    MarketType LimitType
  tradeSheet.spot.historyDetail  MarketType LimitType
  tradeSheet.spot.orderDetailStatus    0 1 2 3 4 5 6 7 8
  tradeSheet.spot.historyDetailStatus  0 1 2 3 4 5 6 7 8
  tradeSheet.tpslSheet.priceType.      LAST MARK
  tradeSheet.contract.           oneHour eightHour change24h sevenDay thirtyDay
  tradeSheet.margin.             isolated cross total amount market limit maxTradeBuyText maxTradeSellText
  tradeSheet.margin.tpslSheet.   isolated cross
  tradeSheet.perpetual.          total amount market limit liquidated maxTradeBuyText maxTradeSellText
  tradeSheet.perpetual.marginType      1 2
  tradeSheet.perpetual.tpslSheet.      isolated cross
  tradeSheet.perpetual.addMarginSheet.marginType.      increase reduce
  tradeSheet.perpetual.positionHistoryDetailExecuted   1 2
  perpetual.                     markedPrice dayHigh dayLow dayVol fundRateTime
  perpetual.cashFlow.tab1.fundType.    taker_fee maker_fee trade collectFundRate Main2Fun Fun2Main
  assets.buy.                    2 3 serviceRate
  assets.currency.               100 200
  assets.transfer.type                     0 1 2 3 4
  assets.transfer.accountAvailable.type    0 1 2 3 4
  assets.transfer.goHistory.type           0 1 2 3 4
  security.home.password         0 1
  security.home.fundPassword     0 1
  security.home.phone            0 1
  security.home.email            0 1
  security.home.level            0 1 2 3 4 5
  security.status.               verified unverified
  security.thirdParty.           google
  spotHistory.type               100 200
  spotHistory.status             -1 0 1 2 3 4 5 6 7
  spotHistory.assetType          1 2 3 4 5`
/**
 * Turns each line of the table into full keys: `product.trade.` with `buy sell` becomes
 * `product.trade.buy` and `product.trade.sell`. A stem may stand on several lines, as
 * `home.button.` does.
 */
const builtKeys = families
  .trim()
  .split('\n')
  .flatMap((line) => {
    // Without the trim, the indentation would make the stem an empty string. Any run of spaces
    // separates values, so a value can't contain one.
    const [stem, ...values] = line.trim().split(/\s+/)
    // Nothing is put between the two, so a stem needs its own final dot where the value is a
    // nested key. `announcement.type` has none and gives `announcement.type0`.
    return values.map((value) => stem + value)
  })

/** The keys that the app's own files look up by their full name. */
function keysInUse() {
  // The parent of `i18n`, which is the whole `src` folder.
  const source = path.join(__dirname, '..')
  // The paths come back relative to `source`, folders included. The filter below keeps `.ts` and
  // `.tsx` files and drops tests, whose keys no screen shows.
  return readdirSync(source, { recursive: true, encoding: 'utf8' })
    .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
    .flatMap((file) => {
      const text = readFileSync(path.join(source, file), 'utf8')
      // Only the first `keyPrefix` of a file is found, and it is put before all the keys of that
      // file. A file with two prefixes would yield wrong keys.
      const prefix = /keyPrefix: '([^']+)'/.exec(text)?.[1]
      // Without a prefix, a key must contain a dot, so that a plain word passed to some other `t`
      // is not taken for one. Only keys in single quotes are matched: those built from a template
      // or held in a variable belong in `families`.
      const pattern = prefix ? /\bt\(\s*'([^'\s]+)'/g : /\bt\(\s*'([^'\s]+\.[^'\s]+)'/g
      // With the prefix `alert`, `t('titleBar')` gives `alert.titleBar`. A key used in several
      // places appears several times.
      return [...text.matchAll(pattern)].map(([, key]) => (prefix ? `${prefix}.${key}` : key!))
    })
}

/** What only the Chinese app shows. */
const chineseOnly = /^(calendar\.|spotHistory\.c2c$|assets\.send\.16$)/

it('holds every key that screens name or put together', async () => {
  // English stands for the other languages too, since they fall back to it. The Chinese instance
  // is there for the keys that the English dictionary need not hold.
  const languages = { english: await speak('en-US'), chinese: await speak('zh-CN') }
  const missing = [...builtKeys, ...keysInUse()].filter(
    (key) => !languages[chineseOnly.test(key) ? 'chinese' : 'english'].exists(key),
  )
  expect(missing).toEqual([])
})

/** The legal texts have one binding wording, the English one. */
const legal = /^(privacyPolicy|riskWarning|userAgreement|earn\.agreement\.(header|items|footer))/
/** These groups hold many texts that no screen shows: there, only the keys in use need a translation. */
const partlyUnused = /^tradeSheet\.(spot|margin|contract|perpetual)\.\w+$/

// `zh-TW` is not listed, so its gaps may be filled by the fallback; the next test still checks
// what it shows.
it.each(['zh-CN', 'pt-BR'])('leaves no screen text in English for %s', async (lng) => {
  const i18n = await speak(lng)
  const inUse = new Set([...builtKeys, ...keysInUse()])
  // Starts from the English paths and drops the legal texts. A text directly inside one of the
  // partly unused groups counts only if it is in use: `tradeSheet.spot.total` is, through
  // `builtKeys`. Deeper ones, such as `tradeSheet.margin.tpslSheet.isolated`, always count. The
  // last step uses `getResource` because `exists` would accept the English fallback.
  const untranslated = pathsOf(enUSDictionary)
    .filter((key) => !legal.test(key) && (inUse.has(key) || !partlyUnused.test(key)))
    .filter((key) => i18n.getResource(lng, 'translation', key) === undefined)
  expect(untranslated).toEqual([])
})

it.each(['zh-CN', 'zh-TW', 'pt-BR'])(
  'shows a text for every key in %s, with the same values',
  async (lng) => {
    const english = await speak('en-US')
    const i18n = await speak(lng)
    // Without values to fill in, the placeholders of a text stay visible.
    const raw = { interpolation: { skipOnVariables: true }, skipInterpolation: true }
    // A key is wrong if no text is found, in which case `t` returns the key itself, if the text is
    // empty while the English one is not, or if the placeholders differ. Translating "Resend in
    // {{count}}s" without `{{count}}` fails on the last point. A text that falls back to English
    // passes.
    const wrong = pathsOf(enUSDictionary).filter((key) => {
      const [text, model] = [i18n.t(key, raw), english.t(key, raw)]
      const isShown = typeof text === 'string' && text !== key && (text !== '' || model === '')
      return !isShown || placeholders(text) !== placeholders(model)
    })
    expect(wrong).toEqual([])
  },
)

it('shows English where a language has no text, and lists whole', async () => {
  // The title is one of the legal texts that the test above exempts, so it shows the fallback at
  // work.
  const i18n = await speak('pt-BR')
  expect(i18n.t('earn.agreement.header.title')).toBe('Earn Product Agreement')
  for (const lng of ['en-US', 'zh-CN', 'pt-BR']) {
    const spoken = await speak(lng)
    // Without `returnObjects`, `t` answers a list with a string, and this would count its
    // characters.
    const lengthOf = (key: string) => (spoken.t(key, { returnObjects: true }) as unknown[]).length
    expect(lengthOf('rewardHub.faq.content')).toBe(17)
    // The counts here and below match the English lists in `earn`; adding or removing an entry
    // there means changing the number and each translation.
    expect(lengthOf('earn.ruleBottomSheet.baseRules')).toBe(3)
    expect(lengthOf('earn.agreement.items')).toBe(10)
  }
})

// Screens cut these texts at fixed places, so a rewording that reads well can still break them.
// For the units, the pattern wants two characters, a space and then the only `@`, which puts it at
// index 3. The Chinese texts must have no `@` at all.
it('keeps the format of the texts that screens split', async () => {
  for (const lng of ['en-US', 'pt-BR', 'zh-CN']) {
    const { t } = await speak(lng)
    const isChinese = lng === 'zh-CN'
    for (const unit of ['inDays', 'inHours', 'inMinutes']) {
      // The share card puts the number in place of the fourth character; in Chinese it comes before the text.
      expect(t(`tradeSheet.contract.${unit}`)).toMatch(isChinese ? /^[^@]+$/ : /^\S\S @ [^@]+$/)
    }
    // Splitting gives one part more than there are stars: two parts mean exactly one star, and one
    // part means none.
    for (const hint of ['security.phone.hint', 'security.email.hint']) {
      // In Chinese the account replaces the star; in the other languages it follows the text.
      expect(t(hint).split('*')).toHaveLength(isChinese ? 2 : 1)
    }
  }
})
