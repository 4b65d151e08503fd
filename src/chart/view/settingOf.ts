import type { Setting } from '../protocol'
import { CHART_RESOLUTIONS } from '../resolutions'
import { chartSettings } from '../settings/TradingviewStore'
import type { ChartSource } from './ChartSource'

/** The user's settings. The interval of the Flarion page counts even before it has been stored. */
export function settingOf({ index = 0 }: ChartSource): Setting {
  const setting = chartSettings().getSetting()
  return { ...setting, type: CHART_RESOLUTIONS[index] || setting.type }
}
