// npm run dev: the stand-in exchange, and the app from the bundler with fast refresh.
require('./install.cjs')
require('./env.cjs')
const { spawn } = require('node:child_process')
const path = require('node:path')

const port = process.env.PORT || '8090'
process.env.EXPO_PUBLIC_KIT_PAGE = '1'
process.env.EXPO_PUBLIC_DOMAIN ||= `http://localhost:${port}`
const options = { cwd: path.join(__dirname, '..'), stdio: 'inherit' }
const running = [
  spawn(process.execPath, ['--import', 'tsx', '--watch', 'exchange/main.ts'], options),
  spawn('npx', ['expo', 'start', '--web'], options),
]
const end = () => {
  for (const child of running) child.kill()
  process.exit()
}
for (const child of running) child.on('exit', end)
process.on('SIGINT', end)
