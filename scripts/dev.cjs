// npm run dev: the stand-in exchange, and the app from the bundler with fast refresh.
require('./install.cjs')
require('./env.cjs')
const { exchange, runTogether, tool } = require('./tools.cjs')

process.env.EXPO_PUBLIC_KIT_PAGE = '1'
process.env.EXPO_PUBLIC_DOMAIN ||= `http://localhost:${process.env.PORT || 8090}`
runTogether(exchange('--watch'), tool('expo', 'start', '--web'))
