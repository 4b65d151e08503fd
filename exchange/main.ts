import { existsSync } from 'node:fs'
import path from 'node:path'
import { Exchange } from './Exchange'

// Both commands that start it put the settings of .env into the environment first.
const port = Number(process.env.PORT || 8090)
const app = path.resolve(__dirname, '..', process.env.BUILD_DIR || 'dist')

Exchange.start({ port, pace: 250, seed: 7, app: existsSync(app) ? app : undefined, say: console.log }).then(
  () => console.log(`\nYavro runs at http://localhost:${port}\n`),
  (error) => {
    console.error(error.code === 'EADDRINUSE' ? `Port ${port} is taken: choose one with PORT=…` : error)
    process.exit(1)
  },
)
