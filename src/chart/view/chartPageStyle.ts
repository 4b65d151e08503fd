/*
 * Holds the style sheet shared by the normal, binary and full-screen chart pages, with colours
 * taken from the app's theme. The first rules are general layout classes, followed by the toolbar
 * and bottom row, the full-screen menu, and the chart area with its status. What the area shows
 * depends on a data-state attribute on an ancestor: loading brings a spinner, a failure the retry
 * button, and loading, failed and empty all hide the chart.
 */
import { appTheme } from '@/core/theme/appTheme'

/**
 * The theme is read once, when the module is evaluated, so the colours are fixed in the text from
 * then on.
 */
const { colors } = appTheme

/**
 * Order and sizes matter. `.hide` must follow `.row`, since both set display with equal weight and
 * the later rule wins. The drop-down's top of 38px equals the toolbar's height, and its z-index of
 * 9 puts it over the status at 8. A hidden chart gets opacity 0 instead of display none, so it
 * keeps its size. The zero min-width and min-height let flex items shrink below their content. In
 * portrait the full-screen menu moves from the side to the top, and its columns become rows.
 */
export const chartPageStyle = `
* { box-sizing: border-box; -webkit-tap-highlight-color: transparent; -webkit-user-select: none; user-select: none; }
html, body { height: 100%; margin: 0; overflow: hidden; background: ${colors.background}; }
body { color: ${colors.grey5}; font: 12px IBMPlexSans, -apple-system, Roboto, sans-serif; }
button { padding: 0; border: 0; background: none; color: inherit; font: inherit; white-space: nowrap; cursor: pointer; }
button[aria-pressed=true], .more.chosen { color: ${colors.yellow}; }
svg { width: 18px; height: 18px; fill: none; stroke: currentColor; stroke-width: 1.4; stroke-linecap: round; stroke-linejoin: round; vertical-align: middle; }
.flex-box, .flex-box-full { position: relative; display: flex; height: 100%; }
.flex-box, .col { display: flex; flex-direction: column; }
.row { display: flex; }
.flex-1 { flex: 1; min-width: 0; }
.hide { display: none; }

.full { height: 38px; padding: 0 4px 0 8px; border-bottom: 1px solid ${colors.grey2}; font-size: 13px; }
.full button { padding: 0 10px; }
@media (max-width: 350px) { .full button { padding: 0 7px; } }
.more::after { content: ''; display: inline-block; margin-left: 4px; border: 4px solid transparent; border-top-color: currentColor; border-bottom: 0; vertical-align: middle; }
.more[aria-expanded=true]::after { transform: rotate(180deg); }
/* The app takes the touches along the right edge, so no button stands there. */
.drop { position: absolute; top: 38px; left: 0; right: 0; z-index: 9; gap: 8px; padding: 10px 64px 10px 14px; background: ${colors.grey1}; box-shadow: 0 6px 12px #0008; }
.drop button { flex: 1; height: 30px; border-radius: 4px; background: ${colors.grey3}; }
.bottom { height: 38px; border-top: 1px solid ${colors.grey2}; }
.row.study { padding-left: 4px; overflow-x: auto; scrollbar-width: none; font-size: 11px; }
.row.study button { flex: 1 0 auto; padding: 0 2px; }
.row.study hr { height: 12px; margin: auto 2px; border: 0; border-left: 1px solid ${colors.grey6}; }
.indicator { width: 34px; }

.menu { flex: none; width: 140px; border-right: 1px solid ${colors.grey2}; }
.header { display: flex; align-items: center; height: 40px; color: ${colors.black}; font-size: 14px; }
.arrow { flex: none; width: 36px; height: 40px; }
#symbol { overflow: hidden; white-space: nowrap; text-overflow: ellipsis; }
.choices { display: flex; flex: 1; min-height: 0; }
.choices .col { flex: 1; overflow: auto; scrollbar-width: none; }
.choices button { flex: 1 0 auto; min-height: 24px; }
.choices hr { display: none; }
/* Where the screen can't be turned, as in a browser. */
@media (orientation: portrait) {
  .flex-box-full, .choices { flex-direction: column; }
  .menu { width: auto; border: 0; border-bottom: 1px solid ${colors.grey2}; }
  .choices, .choices .col { flex: none; }
  .choices .col { flex-direction: row; padding: 0 60px 0 4px; font-size: 11px; }
  .choices button { height: 34px; padding: 0 3px; }
}

.area { position: relative; display: flex; flex: 1; flex-direction: column; min-width: 0; min-height: 0; }
#caption { padding: 8px 8px 0; height: 24px; color: ${colors.grey8}; font-size: 11px; white-space: nowrap; }
#tradingview { flex: 1; min-height: 0; outline: none; }
[data-state=loading] #tradingview, [data-state=failed] #tradingview, [data-state=empty] #tradingview { opacity: 0; pointer-events: none; }
.status { position: absolute; top: 45%; left: 50%; z-index: 8; transform: translate(-50%, -50%); text-align: center; }
[data-state=olderFailed] .status { padding: 12px; border-radius: 6px; background: ${colors.grey2}; }
[data-state=loading] .status::before { content: ''; display: block; width: 18px; height: 18px; border: 2px solid ${colors.grey4}; border-top-color: ${colors.grey5}; border-radius: 50%; animation: turn .8s linear infinite; }
.retry { display: none; margin: 12px auto 0; padding: 8px 20px; border-radius: 5px; background: ${colors.grey4}; color: ${colors.black}; }
[data-state=failed] .retry, [data-state=olderFailed] .retry { display: block; }
@keyframes turn { to { transform: rotate(1turn); } }
`
