// Draws the app icon and the splash picture from the logo: node --import tsx scripts/icons.cjs
const path = require('node:path')
const { chromium } = require('@playwright/test')
const { brandLogo } = require('../src/assets/drawn/brand')
const { findChromium } = require('./chromium.cjs')

/** `share` is the logo's part of the width. Android cuts an adaptive icon to any shape inside its middle 61%. */
const pictures = [
  { name: 'icon', size: 1024, share: 0.68, ground: '#121212' },
  { name: 'adaptiveIcon', size: 1024, share: 0.48 },
  { name: 'splash', size: 1024, share: 0.8 },
  { name: 'favicon', size: 96, share: 0.84, ground: '#121212' },
]

async function draw() {
  const browser = await chromium.launch({ executablePath: findChromium() })
  for (const { name, size, share, ground = 'none' } of pictures) {
    const page = await browser.newPage({ viewport: { width: size, height: size } })
    await page.setContent(`<style>
      body { margin: 0; height: 100vh; display: grid; place-items: center; background: ${ground} }
      svg { width: ${share * size}px; height: auto }
    </style>${brandLogo}`)
    const file = path.join(__dirname, '../src/assets/img/app', `${name}.png`)
    await page.screenshot({ path: file, omitBackground: true })
  }
  await browser.close()
}

draw()
