import path from 'node:path'
import { defineConfig } from '@playwright/test'
import { buildDir } from './scripts/buildDir.cjs'
import { findChromium } from './scripts/chromium.cjs'

export default defineConfig({
  testDir: 'e2e',
  outputDir: path.join('.cache', 'e2e', path.basename(buildDir)),
  fullyParallel: true,
  workers: process.env.CI ? 4 : undefined,
  retries: process.env.CI ? 1 : 0,
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'en-US',
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: findChromium(),
      args: ['--disable-background-networking', '--disable-component-update', '--disable-sync'],
    },
  },
})
