/*
 * Takes the page's messages and turns them into changes of the chart settings or a call for full
 * screen. Reading has two steps: the envelope gives the command, and only then is the data checked
 * against the shape that this command needs.
 */
import * as is from '@/core/net/answers'
import { chartSettings } from '../settings/TradingviewStore'

const envelope = is.record({ cmd: is.text, data: is.maybe(is.anything) })
const screenChoice = is.record({ fullScreen: is.flag })
const saved = is.record({ indicators: is.rows(is.text), type: is.maybe(is.text) })

/**
 * JSON.parse throws on broken text; the caller then gets undefined, and with no `cmd` none of the
 * branches run.
 */
function parsed(text: string) {
  try {
    return is.read(envelope, JSON.parse(text))
  } catch {
    return undefined
  }
}

/** Handles a message from the chart page. Malformed messages are ignored. */
export function handlePageMessage(text: string, onFullScreen: (isOn: boolean) => void) {
  const { cmd, data } = parsed(text) ?? {}
  const settings = chartSettings()
  if (cmd === 'openSetting') settings.toggleShowSetting(true)
  if (cmd === 'toggleFeatureSwitch') settings.toggleShowFeature()
  if (cmd === 'setFullScreen') {
    const choice = is.read(screenChoice, data)
    // Tests the record, not the flag inside it, so a request to leave full screen with `false`
    // also gets through.
    if (choice) onFullScreen(choice.fullScreen)
  }
  if (cmd === 'save') {
    const choice = is.read(saved, data)
    if (choice) settings.setChartlayout(choice.indicators)
    settings.setType(choice?.type)
  }
}
