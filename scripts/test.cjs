// npm test: everything that must hold before a change lands. The last line counts what passed and failed.
require('./install.cjs')
require('./env.cjs')
const { spawnSync } = require('node:child_process')
const { mkdirSync, readFileSync, rmSync } = require('node:fs')
const path = require('node:path')
const { findChromium } = require('./chromium.cjs')

const root = path.join(__dirname, '..')
const cache = path.join(root, '.cache')
let passed = 0
let failed = 0

function run(command, env = {}) {
  const [program, ...args] = command.split(' ')
  const options = { cwd: root, stdio: 'inherit', env: { ...process.env, ...env } }
  return spawnSync(program, args, options).status === 0
}

function step(name, command) {
  const started = Date.now()
  const isFine = run(command)
  if (isFine) passed += 1
  else failed += 1
  console.log(`${isFine ? 'ok' : 'FAILED'}: ${name} (${((Date.now() - started) / 1000).toFixed(1)} s)\n`)
  return isFine
}

/** Runs a test runner and counts its tests from the report it writes. */
function suite(name, command, report, count, env) {
  const file = path.join(cache, report)
  rmSync(file, { force: true })
  const isFine = run(command, env)
  try {
    const [good, bad] = count(JSON.parse(readFileSync(file, 'utf8')))
    passed += good
    failed += bad || (isFine ? 0 : 1)
  } catch {
    failed += 1
    console.log(`FAILED: ${name} left no report\n`)
  }
}

mkdirSync(cache, { recursive: true })
step('types', 'npx tsc')
step('format, lint, import cycles', 'npx biome check --diagnostic-level=error .')
step('floors', 'node scripts/floors.cjs')
suite('unit and component tests', 'npx jest --json --outputFile=.cache/jest.json', 'jest.json', (report) => [
  report.numPassedTests,
  report.numFailedTests + report.numRuntimeErrorTestSuites,
])
step('Android bundle', 'npx expo export --platform android --output-dir .cache/android')
if (step('web build', 'node scripts/build.cjs')) {
  findChromium()
  suite(
    'browser journeys',
    'npx playwright test --reporter=list,json',
    'journeys.json',
    ({ stats }) => [stats.expected + stats.flaky, stats.unexpected],
    { PLAYWRIGHT_JSON_OUTPUT_NAME: path.join(cache, 'journeys.json') },
  )
}

console.log(`${passed} passed, ${failed} failed`)
process.exit(failed ? 1 : 0)
