// npm run bench [name] [runs]: what the app's own code costs. Every bench/<name>.bench.ts runs several times, each
// time in a process of its own, and hands over its figures with `figure` from bench/figure.ts. One line a figure:
// the median of the runs, its limit, and the lowest and highest run. Less than that span is noise, not a change.
require('./install.cjs')
require('./standIn.cjs')
const { spawnSync } = require('node:child_process')
const { readdirSync } = require('node:fs')
const path = require('node:path')

const root = path.join(__dirname, '..')
const [wanted = '', runs = '3'] = process.argv.slice(2)
const benches = readdirSync(path.join(root, 'bench')).filter(
  (file) => file.endsWith('.bench.ts') && file.startsWith(wanted),
)
const options = {
  cwd: root,
  stdio: ['inherit', 'pipe', 'inherit'],
  encoding: 'utf8',
  env: { ...process.env, NODE_ENV: 'production' },
}
// A phone's script engine has no compiler: the engines' figures are taken that way too.
const alsoUncompiled = ['margin.bench.ts', 'perpetual.bench.ts', 'spot.bench.ts']

/** The figures of one run, by name. */
function run(file, flags) {
  const command = ['--expose-gc', '--require', './bench/phone.cjs', '--import', 'tsx', `bench/${file}`]
  const { status, stdout } = spawnSync(process.execPath, [...flags, ...command], options)
  if (status !== 0) process.exitCode = 1
  const lines = stdout.split('\n').filter((line) => line.startsWith('{"figure"'))
  return lines.map((line) => JSON.parse(line))
}

function measure(file, flags = []) {
  const ratios = new Map()
  for (let turn = 0; turn < Number(runs); turn += 1) {
    for (const { figure, ratio, limit } of run(file, flags)) {
      if (!ratios.has(figure)) ratios.set(figure, { limit, all: [] })
      ratios.get(figure).all.push(ratio)
    }
  }
  for (const [figure, { limit, all }] of ratios) {
    all.sort((a, b) => a - b)
    const median = all[Math.floor(all.length / 2)]
    const isFine = median <= limit
    if (!isFine) process.exitCode = 1
    const [middle, lowest, highest] = [median, all[0], all.at(-1)].map((ratio) => ratio.toFixed(3))
    const span = `${lowest} to ${highest}`.padEnd(16)
    console.log(`${isFine ? 'ok  ' : 'OVER'} ${middle.padStart(8)} of ${limit}  (${span})  ${figure}`)
  }
}

for (const file of benches) {
  measure(file)
  if (alsoUncompiled.includes(file)) measure(file, ['--no-opt', '--no-sparkplug'])
}
