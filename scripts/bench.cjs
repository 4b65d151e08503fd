// npm run bench [name]: what the app's own code costs, one line a figure. Each bench/<name>.bench.ts runs in a
// process of its own and prints its figures with `figure` from bench/figure.ts.
require('./install.cjs')
require('./env.cjs')
const { spawnSync } = require('node:child_process')
const { readdirSync } = require('node:fs')
const path = require('node:path')

const root = path.join(__dirname, '..')
const [wanted = ''] = process.argv.slice(2)
const benches = readdirSync(path.join(root, 'bench')).filter(
  (file) => file.endsWith('.bench.ts') && file.startsWith(wanted),
)
const options = { cwd: root, stdio: 'inherit', env: { ...process.env, NODE_ENV: 'production' } }
// A phone's script engine has no compiler: the engines' figures are taken that way too.
const alsoUncompiled = ['margin.bench.ts', 'perpetual.bench.ts', 'spot.bench.ts']
const run = (file, flags = []) =>
  spawnSync(
    process.execPath,
    [...flags, '--expose-gc', '--require', './bench/phone.cjs', '--import', 'tsx', `bench/${file}`],
    options,
  ).status === 0

const results = benches.flatMap((file) => [
  run(file),
  !alsoUncompiled.includes(file) || run(file, ['--no-opt', '--no-sparkplug']),
])
process.exit(results.every(Boolean) ? 0 : 1)
