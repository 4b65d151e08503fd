/*
 * Builds the chart page as one HTML string in three forms: the normal page with toolbar and bottom
 * row, the bare page for binary products, and the full-screen page with a side menu. Small helpers
 * make the buttons and the chart area, and all three forms end in the same document wrapper. There
 * the packed scripts come first, then the globals, then the call of init(), which therefore finds
 * both its code and its values in place.
 */
import { fontFace } from '../fontFace'
import type { PageGlobals, PageTexts } from '../protocol'
import { line, type Resolution, resolutions } from '../resolutions'
import { LAYOUT_GROUPS } from '../settings/indicators'
import { chartPageScripts } from './chartPageScripts'
import { chartPageStyle } from './chartPageStyle'

/**
 * These must equal the `value` of entries in `resolutions`. The list only selects: the buttons
 * keep the order of `resolutions`, and the rest go to the drop-down row.
 */
const onToolbar = ['line', '15', '60', '4h', '1d']
const icons = {
  featureSwitch:
    'M2 5h7m4 0h3M2 13h3m4 0h7M13 5a2 2 0 1 1-4 0a2 2 0 1 1 4 0M9 13a2 2 0 1 1-4 0a2 2 0 1 1 4 0',
  fullScreenIcon: 'M2.5 6.5v-4h4m5 0h4v4m0 5v4h-4m-5 0h-4v-4',
  indicator: 'M9 1.7l6.3 3.65v7.3L9 16.3l-6.3-3.65v-7.3zM11.4 9a2.4 2.4 0 1 1-4.8 0a2.4 2.4 0 1 1 4.8 0',
  arrow: 'M11.5 3l-6 6l6 6',
}

/**
 * The name serves twice, as the key of the path and as the button's class, and the style sheet has
 * rules for `indicator` and `arrow`. Renaming an icon therefore means changing its rule too. The
 * paths are drawn for an 18 by 18 box.
 */
const iconButton = (name: keyof typeof icons, label: string) =>
  `<button class="${name}" aria-label="${label}"><svg viewBox="0 0 18 18"><path d="${icons[name]}"/></svg></button>`

/**
 * The value travels in data-type, apart from the visible label: choice('cover', 'MA') gives a
 * button of class "cover" with data-type "MA" and the text MA.
 */
const choice = (kind: string, value: string, label = value) =>
  `<button class="${kind}" data-type="${value}">${label}</button>`

/**
 * Only the line entry has a translated label, and it is recognised by identity, so the list must
 * hold the same `line` object that is imported.
 */
const resolutionButtons = (list: Resolution[], texts: PageTexts) =>
  list.map((one) => choice('res', one.value, one === line ? texts.line : one.label)).join('')

/**
 * Group 0, drawn over the price bars, gets the class "cover" and group 1 gets "separate", with a
 * rule between them. The labels are the keys themselves and need no translation, so the markup is
 * built once for all pages.
 */
const indicatorButtons = LAYOUT_GROUPS.map((group, place) =>
  group.map((key) => choice(place ? 'separate' : 'cover', key)).join(''),
).join('<hr>')

/**
 * The style sheet addresses these ids and classes to hide the chart and to show the spinner or the
 * retry button. The caption also names the chart for screen readers through aria-labelledby.
 */
const chartArea = (texts: PageTexts) => `
<div class="area">
  <div id="caption"></div>
  <div id="tradingview" role="img" aria-labelledby="caption"></div>
  <div class="status"><div id="note" role="status"></div><button class="retry">${texts.retry}</button></div>
</div>`

/** The values go inside a script element, which a "<" could close. */
const assignment = ([name, value]: [string, unknown]) =>
  `window.${name} = ${JSON.stringify(value)?.replaceAll('<', '\\u003c')};`

/** Scripts and values are written into the text: Android's web view can't be trusted to inject them in time. */
const documentOf = (title: string, body: string, globals: PageGlobals) => `<!DOCTYPE html>
<html lang="en">
<head>
<meta charset="UTF-8">
<meta http-equiv="X-UA-Compatible" content="IE=edge">
<meta name="viewport" content="width=device-width,initial-scale=1.0,maximum-scale=1.0,minimum-scale=1.0">
<title>${title}</title>
<style>${fontFace()}${chartPageStyle}</style>
</head>
<body>
${body}
<script>${chartPageScripts}</script>
<script>${Object.entries(globals).map(assignment).join('\n')}
init()</script>
</body>
</html>`

export function chartPageHtml(globals: PageGlobals) {
  const texts = globals._texts
  // One filter with a switched condition splits the list, so each resolution lands in exactly one
  // of the two rows: "15" on the toolbar, and a value missing from `onToolbar` in the drop-down.
  const buttons = (isOnToolbar: boolean) =>
    resolutionButtons(
      resolutions.filter(({ value }) => onToolbar.includes(value) === isOnToolbar),
      texts,
    )
  const body = `
<div class="flex-box">
  <div class="resolution row full">
    ${buttons(true)}
    <button class="more" aria-expanded="false">${texts.more}</button>
    <div class="flex-1"></div>
    ${iconButton('featureSwitch', texts.features)}
    ${iconButton('fullScreenIcon', texts.fullScreen)}
  </div>
  <div class="resolution row hide drop">${buttons(false)}</div>
  ${chartArea(texts)}
  <div class="row bottom">
    <div class="row study flex-1">${indicatorButtons}</div>
    <div class="row setting">${iconButton('indicator', texts.indicators)}</div>
  </div>
</div>`
  return documentOf('TradingView', body, globals)
}

/**
 * Has neither resolution nor indicator buttons, only the chart area, yet it runs the same scripts.
 */
export const binaryChartPageHtml = (globals: PageGlobals) =>
  documentOf('Document', `<div class="flex-box">${chartArea(globals._texts)}</div>`, globals)

/**
 * The side menu has room for the whole list, so there is no split into toolbar and drop-down and
 * no "more" button.
 */
export function fullChartPageHtml(globals: PageGlobals) {
  const texts = globals._texts
  const body = `
<div class="flex-box-full">
  <div class="col menu">
    <div class="header">${iconButton('arrow', texts.leaveFullScreen)}<span id="symbol"></span></div>
    <div class="choices">
      <div class="resolution col">${resolutionButtons(resolutions, texts)}</div>
      <div class="study col">${indicatorButtons}</div>
    </div>
  </div>
  ${chartArea(texts)}
</div>`
  return documentOf('TradingViewFull', body, globals)
}
