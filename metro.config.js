const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { packChartPage, watchChartPage } = require('./scripts/packChartPage.cjs')

packChartPage()
watchChartPage()

const config = getDefaultConfig(__dirname)
// The browser's QR decoder is one of the app's own files.
config.resolver.assetExts.push('wasm')
// During development, Metro would put .env.local before the environment, which already has its settings.
config.resolver.blockList.push(/[\\/]\.env(\.|$)/)

// Metro writes the settings into the code that it caches, and would hand that code to builds with other settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify(settings.sort())

// MobX's production code has no checks. With its development code in the build, a journey sees its warnings.
if (process.env.MOBX_CHECKS) {
  const filePath = path.join(__dirname, 'node_modules/mobx/dist/mobx.cjs.development.js')
  config.resolver.resolveRequest = (context, name, platform) =>
    name === 'mobx' ? { type: 'sourceFile', filePath } : context.resolveRequest(context, name, platform)
}

module.exports = config
