import { existsSync } from 'node:fs'
import path from 'node:path'
import { Exchange } from './Exchange'

// The commands that start it put the settings of stand-in.env into the environment first.
const port = Number(process.env.PORT || 8090)
const host = process.env.EXCHANGE_HOST || undefined
const folder = path.resolve(__dirname, '..', process.env.BUILD_DIR || 'dist')
// A build writes this file last.
const app = existsSync(path.join(folder, '.built-from')) ? folder : undefined

Exchange.start({
  port,
  host,
  pace: 250,
  seed: 7,
  hasWeekends: true,
  translates: true,
  app,
  say: console.log,
}).then(
  ({ content }) => {
    content.hasPopUps = true
    const name = app ? 'Yavro' : 'The stand-in exchange'
    console.log(`\n${name} runs at http://${host ?? 'localhost'}:${port}\n`)
  },
  (error) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken: choose one with PORT=…` : error)
    process.exit(1)
  },
)
