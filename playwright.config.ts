import path from 'node:path'
import { defineConfig } from '@playwright/test'
import { buildDir } from './scripts/buildDir.cjs'
import { findChromium } from './scripts/chromium.cjs'

export default defineConfig({
  testDir: 'e2e',
  outputDir: path.join('.cache', 'e2e', path.basename(buildDir)),
  fullyParallel: true,
  // Generous, because the machine may be busy.
  timeout: 60_000,
  expect: { timeout: 10_000 },
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-US',
    screenshot: 'only-on-failure',
    // Recording a trace slows every journey down. For one at the first try: --trace on
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
})
