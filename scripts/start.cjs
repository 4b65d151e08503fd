// npm start: the app and the stand-in exchange on one address.
require('./install.cjs')
require('./env.cjs')
const { exchange, runTogether } = require('./tools.cjs')

require('./build.cjs').buildApp()
runTogether(exchange())
