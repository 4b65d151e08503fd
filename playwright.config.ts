import './scripts/standIn.cjs'
import path from 'node:path'
import { defineConfig } from '@playwright/test'
import { buildDir } from './scripts/buildDir.cjs'
import { findChromium } from './scripts/chromium.cjs'

/** Finds journeys by title. Playwright counts the names of the project and the file as parts of it. */
const speaksOfTaps = /\btap(s|ping)?\b/

export default defineConfig({
  testDir: 'e2e',
  outputDir: path.join('.cache', 'e2e', path.basename(buildDir)),
  fullyParallel: true,
  workers: '75%',
  // Taps are sensitive to timing. Playwright starts the projects in this order, so they come last, on a calm machine.
  projects: [
    { name: 'journeys', grepInvert: speaksOfTaps },
    { name: 'timing', grep: speaksOfTaps, workers: '25%' },
  ],
  // Only a journey that hangs runs into it. Journeys wait for events, and each wait has a limit of its own.
  timeout: 600_000,
  expect: { timeout: 30_000, toPass: { timeout: 60_000 } },
  use: {
    actionTimeout: 30_000,
    navigationTimeout: 30_000,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-US',
    // Far from the servers' zone, as most users are.
    timezoneId: 'America/Sao_Paulo',
    screenshot: 'only-on-failure',
    // Recording a trace slows every journey down. For one at the first try: --trace on
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
})
