const path = require('node:path')
const { getDefaultConfig } = require('expo/metro-config')
const { packChartPage, watchChartPage } = require('./scripts/packChartPage.cjs')

packChartPage()
watchChartPage()

const config = getDefaultConfig(__dirname)

// MobX's production code has no checks. With its development code in the build, a journey sees its warnings.
if (process.env.MOBX_CHECKS) {
  const filePath = path.join(__dirname, 'node_modules/mobx/dist/mobx.cjs.development.js')
  config.resolver.resolveRequest = (context, name, platform) =>
    name === 'mobx' ? { type: 'sourceFile', filePath } : context.resolveRequest(context, name, platform)
}

module.exports = config
