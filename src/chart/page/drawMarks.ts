/*
 * Draws the user's levels and trades onto the library's canvas, with the library's axes turning
 * prices and bar indexes into pixels. The drawing steps share one canvas context: its font and
 * alignment are set first, and the measuring and centring of texts rely on them. Lines come first,
 * then trades, then labels, so that labels lie on top.
 */
import { type IndicatorDrawParams, utils } from 'klinecharts'
import type { PageTexts, PageTheme } from '../protocol'
import { nextStart } from './barTimes'
import { fontFamily } from './chartStyles'
import { labelHeight, placeLabels } from './placeLabels'
import type { Fill, Level, TradeMarks } from './tradeMarks'

type Scene = Omit<IndicatorDrawParams<unknown, unknown, unknown>, 'indicator'>
type Look = { theme: PageTheme; texts: PageTexts; priceDigits: number; minutes: number }

const badgeRadius = 7

const colorOf = (isBuy: boolean, { riseFallTheme }: PageTheme) =>
  isBuy ? riseFallTheme.rise : riseFallTheme.fall

function drawLine({ ctx, bounding, yAxis }: Scene, { kind, isBuy, price }: Level, { theme }: Look) {
  // The half pixel puts a line of width 1 on a single row of pixels: 40.3 becomes 40.5, which
  // covers the row from 40 to 41.
  const y = Math.round(yAxis.convertToPixel(price)) + 0.5
  ctx.strokeStyle = colorOf(isBuy, theme)
  ctx.setLineDash(kind === 'order' ? [4, 3] : [])
  ctx.beginPath()
  ctx.moveTo(0, y)
  ctx.lineTo(bounding.width, y)
  ctx.stroke()
  // The context keeps its dashes, so without this the frames of the labels could come out dashed.
  ctx.setLineDash([])
}

function drawLabels({ ctx, yAxis, bounding }: Scene, levels: Level[], { theme, texts, priceDigits }: Look) {
  const labels = levels.map(({ kind, isBuy, price }) => {
    const names = kind === 'order' ? [texts.buy, texts.sell] : [texts.longCost, texts.shortCost]
    const text = `${names[isBuy ? 0 : 1]} ${utils.formatThousands(price.toFixed(priceDigits), ',')}`
    // Five pixels of room on each side, as the text is centred. The measure holds only for the
    // font set in `drawMarks`.
    const width = ctx.measureText(text).width + 10
    return { kind, isBuy, text, width, y: Math.round(yAxis.convertToPixel(price)) }
  })
  // Places come in the order of the labels, with undefined for one that found no room, so the
  // index ties the two lists together.
  for (const [index, place] of placeLabels(labels, bounding).entries()) {
    if (!place) continue
    const { kind, isBuy, text, width } = labels[index]!
    const { left, y } = place
    // An order gets a coloured frame and text on the background colour; an average cost gets a
    // filled label with light text.
    ctx.fillStyle = kind === 'order' ? theme.colors.background : colorOf(isBuy, theme)
    ctx.strokeStyle = colorOf(isBuy, theme)
    ctx.fillRect(left, y - labelHeight / 2, width, labelHeight)
    ctx.strokeRect(left, y - labelHeight / 2, width, labelHeight)
    ctx.fillStyle = kind === 'order' ? colorOf(isBuy, theme) : theme.colors.lightText
    ctx.fillText(text, left + width / 2, y + 1)
  }
}

/** A dot at the price of each trade, and a badge for the side: buys under their bar, sales over it. */
function drawFills({ ctx, chart, xAxis, yAxis }: Scene, fills: Fill[], { theme, minutes }: Look) {
  const { from, to } = chart.getVisibleRange()
  const disc = (x: number, y: number, radius: number, color: string) => {
    ctx.fillStyle = color
    ctx.beginPath()
    ctx.arc(x, y, radius, 0, 2 * Math.PI)
    ctx.fill()
  }
  for (const [offset, bar] of chart.getDataList().slice(from, to).entries()) {
    // The end belongs to the next bar: a one-minute bar from 12:00 takes trades up to, but not
    // including, 12:01.
    const end = nextStart(bar.timestamp, minutes)
    for (const { isBuy, price, time } of fills) {
      if (time < bar.timestamp || time >= end) continue
      // The offset counts from the first visible bar, while the axis wants the index in the whole
      // list.
      const x = xAxis.convertToPixel(from + offset)
      // Pixels grow downwards, so adding moves below the low. Twelve pixels less the badge's
      // radius of 7 leave 5 between badge and bar.
      const y = isBuy ? yAxis.convertToPixel(bar.low) + 12 : yAxis.convertToPixel(bar.high) - 12
      disc(x, yAxis.convertToPixel(price), 2, theme.colors.lightText)
      disc(x, y, badgeRadius, colorOf(isBuy, theme))
      ctx.fillStyle = theme.colors.lightText
      ctx.fillText(isBuy ? 'B' : 'S', x, y + 1)
    }
  }
}

/** Paints the user's orders, average costs and past trades over the bars. */
export function drawMarks(scene: Scene, { levels, fills }: TradeMarks, look: Look) {
  Object.assign(scene.ctx, {
    font: `10px ${fontFamily}`,
    textAlign: 'center',
    textBaseline: 'middle',
    lineWidth: 1,
  })
  for (const level of levels) drawLine(scene, level, look)
  if (fills.length) drawFills(scene, fills, look)
  drawLabels(scene, levels, look)
}
