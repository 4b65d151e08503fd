// npm test: everything that must hold before a change lands. Steps run side by side, and each prints its output when it
// is done. The last line counts what passed and failed.
require('./install.cjs')
require('./standIn.cjs')
const { spawn } = require('node:child_process')
const { mkdirSync, readFileSync, rmSync } = require('node:fs')
const path = require('node:path')
const { findChromium } = require('./chromium.cjs')
const { root, tool } = require('./tools.cjs')

const cache = path.join(root, '.cache')
/**
 * Filled by `run` when a process exits with a code other than 0. It is kept apart from `failed`,
 * which counts single tests as well, so one name here may stand for many failures.
 */
const failedSteps = []
const secondTries = []
let passed = 0
let failed = 0

function run(name, args, env) {
  const started = Date.now()
  const child = spawn(process.execPath, args, {
    cwd: root,
    env: { ...process.env, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  })
  // Pieces of both streams are kept in order of arrival and printed in one go at the end; printed
  // as they come, the output of parallel steps would mix.
  const output = []
  for (const stream of [child.stdout, child.stderr]) stream.on('data', (piece) => output.push(piece))
  // Resolves to false for a failed program instead of rejecting, so the `Promise.all` in `main`
  // still waits for the other steps.
  return new Promise((resolve) =>
    child.on('close', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(1)
      console.log(`${Buffer.concat(output)}${code === 0 ? 'ok' : 'FAILED'}: ${name} (${seconds} s)\n`)
      if (code !== 0) failedSteps.push(name)
      resolve(code === 0)
    }),
  )
}

async function step(name, args, env) {
  const isFine = await run(name, args, env)
  if (isFine) passed += 1
  else failed += 1
  return isFine
}

/** Runs a test runner and counts its tests from the report it writes. */
async function suite(name, args, { report, count, env }) {
  // A report from an earlier run must go first, or a runner that dies before writing would be
  // counted by old results.
  rmSync(report, { force: true })
  const isFine = await run(name, args, env)
  try {
    const [good, bad] = count(JSON.parse(readFileSync(report, 'utf8')))
    passed += good
    // A runner can fail without a failed test. With `bad` 0 and a failed exit this adds 1; with
    // `bad` 3 it adds 3, not 4.
    failed += bad || (isFine ? 0 : 1)
  } catch {
    failed += 1
    console.log(`FAILED: ${name} left no report\n`)
  }
}

function unitTests() {
  const report = path.join(cache, 'jest.json')
  return suite(
    'unit and component tests',
    tool('jest', '--maxWorkers=75%', '--json', `--outputFile=${report}`),
    {
      report,
      // A test file that breaks while loading has no failed tests of its own, so such files are
      // added to the failures.
      count: (found) => [found.numPassedTests, found.numFailedTests + found.numRuntimeErrorTestSuites],
    },
  )
}

/**
 * Suites nest, so this collects a level's own specs and then those of its inner suites, to any
 * depth. The report itself has the same `suites` field and can be passed in whole.
 */
const specsOf = ({ specs = [], suites = [] }) => [...specs, ...suites.flatMap(specsOf)]

function journeys() {
  findChromium()
  const report = path.join(cache, 'journeys.json')
  return suite('browser journeys', tool('playwright', 'test', '--retries=1', '--reporter=list,json'), {
    report,
    env: { PLAYWRIGHT_JSON_OUTPUT_NAME: report },
    count(found) {
      for (const { file, title, tests } of specsOf(found))
        if (tests.some(({ status }) => status === 'flaky')) secondTries.push(`${file}: ${title}`)
      // A flaky journey failed once and passed on the retry. It counts as passed, and `main` lists
      // it by name.
      return [found.stats.expected + found.stats.flaky, found.stats.unexpected]
    },
  })
}

async function main() {
  mkdirSync(cache, { recursive: true })
  console.log('Checking types, lint, tests and builds; then the journeys...\n')
  const phones = ['--platform', 'android', '--platform', 'ios', '--output-dir', '.cache/phones']
  const web = step('web build', ['scripts/build.cjs'], { MOBX_CHECKS: '1' })
  // Started here without waiting, so it runs beside the web build; both promises are awaited
  // below.
  const units = unitTests()
  await Promise.all([
    step('types', tool('tsc')),
    step('format, lint, import cycles', tool('biome', 'check', '--diagnostic-level=error', '.')),
    step('floors', ['scripts/floors.cjs']),
    web.then(() => step('Android and iOS bundles', tool('expo', 'export', '--max-workers', '3', ...phones))),
    // Journeys are sensitive to timing, so they don't run at the same time as the unit tests.
    Promise.all([web, units]).then(([isBuilt]) => isBuilt && journeys()),
  ])
  for (const journey of secondTries) console.log(`Passed only at the second try: ${journey}`)
  for (const name of failedSteps) console.log(`FAILED: ${name}`)
  console.log(`${passed} passed, ${failed} failed`)
  // Setting the code instead of calling `process.exit` lets pending output finish before Node
  // ends.
  process.exitCode = failed ? 1 : 0
}

main()
