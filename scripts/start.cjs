// npm start: the app and the stand-in exchange on one address.
require('./install.cjs')
require('./env.cjs')
require('./build.cjs').buildApp()
const { spawn } = require('node:child_process')
const path = require('node:path')

const root = path.join(__dirname, '..')
spawn(process.execPath, ['--import', 'tsx', 'exchange/main.ts'], { cwd: root, stdio: 'inherit' }).on(
  'exit',
  (code) => process.exit(code ?? 0),
)
