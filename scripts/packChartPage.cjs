// Packs the chart page's code and the charting library into one text, which the app writes into the page's document.
// Metro and Jest call it as they start, so no way of running the app needs a step of its own.
const { existsSync, readFileSync, renameSync, watch, writeFileSync } = require('node:fs')
const path = require('node:path')
const { buildSync } = require('esbuild')

const chart = path.join(__dirname, '..', 'src', 'chart')
const packed = path.join(chart, 'view', 'chartPageScripts.js')

function packChartPage() {
  const { outputFiles } = buildSync({
    entryPoints: [path.join(chart, 'page', 'main.ts')],
    bundle: true,
    minify: true,
    write: false,
    target: ['safari15', 'chrome92'],
    define: { 'process.env.NODE_ENV': '"production"' },
  })
  const text = `export const chartPageScripts = ${JSON.stringify(outputFiles[0].text)}\n`
  if (existsSync(packed) && readFileSync(packed, 'utf8') === text) return
  // Another process may be reading the file.
  writeFileSync(`${packed}.${process.pid}`, text)
  renameSync(`${packed}.${process.pid}`, packed)
}

/** For the development server: packs again when the page's code changes. */
function watchChartPage() {
  const repack = () => {
    try {
      packChartPage()
    } catch {
      // esbuild has printed the fault; the last good text stays.
    }
  }
  for (const folder of ['.', 'page', 'settings']) watch(path.join(chart, folder), repack).unref()
}

module.exports = { packChartPage, watchChartPage }
