/*
 * Gathers into one object what the chart page needs at its start: theme, product, time zone,
 * settings, the user's trades and translated texts. The product is looked up first, because its
 * code also selects the trade data. The stores are read during the call, so the result is a
 * snapshot, and a later change doesn't reach it.
 */
import i18next from 'i18next'
import { ColorTheme } from '@/components/ColorTheme'
import { Lang } from '@/core/language/Lang'
import { appTheme } from '@/core/theme/appTheme'
import { TimeZone } from '@/core/time/TimeZone'
import { tradingview } from '@/i18n/en-US/tradingview'
import { Margin } from '@/market/Margin'
import { buildConfig } from '@/platform/buildConfig'
import type { PageGlobals, PageTexts } from '../protocol'
import { switchesOf } from '../settings/features'
import { chartSettings } from '../settings/TradingviewStore'
import type { ChartSource } from './ChartSource'
import { settingOf } from './settingOf'
import { shownProduct } from './shownProduct'
import { tradeDataOf } from './tradeDataOf'

/**
 * The bundled texts settle which keys exist; i18next then gives each of them its text, which
 * replaces the bundled one.
 */
function pageTexts(): PageTexts {
  const names = Object.keys(tradingview.page)
  return {
    ...tradingview.page,
    ...Object.fromEntries(names.map((name) => [name, i18next.t(`tradingview.page.${name}`)])),
  }
}

/** What the page starts from. */
export function pageGlobals(source: ChartSource): PageGlobals {
  const { code, name } = shownProduct(source)
  // Read once for both `_timeZone` and the initial data, so that the two can't differ.
  const timeZone = TimeZone.timeZone(true)
  return {
    _theme: { ...appTheme, riseFallTheme: ColorTheme.riseFallTheme },
    cfd: Object.fromEntries(source.yv.forChart.map(({ id, config }) => [id, config])),
    _futureList: Margin.data.deriv?.map((row) => row.code),
    _id: code,
    _name: name,
    _timeZone: timeZone,
    _domain: buildConfig.DOMAIN,
    _initailData: {
      setting: settingOf(source),
      tradeData: tradeDataOf(source, code),
      featuresSetting: switchesOf(chartSettings().getFeature()),
      colorTheme: ColorTheme.colorMode,
      timeZone,
      lang: Lang.language,
    },
    _texts: pageTexts(),
    _isPerpetual: source.type === 'perpetual',
    _newSpotList:
      source.type === 'spot'
        ? source.yv.newSpotListAll.flatMap(({ symbol }) => symbol?.toUpperCase() ?? [])
        : [],
  }
}
