// Builds the web app unless it is there already for these very sources.
const { spawnSync } = require('node:child_process')
const { createHash } = require('node:crypto')
const { existsSync, readdirSync, readFileSync, statSync, writeFileSync } = require('node:fs')
const path = require('node:path')
const { buildDir } = require('./buildDir.cjs')
const { root, tool } = require('./tools.cjs')

const sources = [
  'src',
  'public',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package-lock.json',
  '.env',
  '.env.local',
]
/**
 * The stamp lies inside the build folder, so each BUILD_DIR has its own, and deleting the folder
 * brings a new build.
 */
const stamp = path.join(buildDir, '.built-from')

/**
 * Names are hashed along with contents, so renaming a file changes the result too. Entries are
 * sorted because the hash depends on their order.
 */
function digest() {
  const hash = createHash('sha1')
  const add = (name) => {
    const file = path.join(root, name)
    if (!existsSync(file)) return
    if (statSync(file).isDirectory())
      for (const entry of readdirSync(file).sort()) add(path.join(name, entry))
    else if (!/\.test\.tsx?$|chartPageScripts\.js/.test(name)) hash.update(name).update(readFileSync(file))
  }
  for (const name of sources) add(name)
  // Metro writes these settings into the code, so another EXPO_PUBLIC_DOMAIN needs another build
  // even when no file has changed.
  for (const key of Object.keys(process.env).sort()) {
    if (/^(EXPO_PUBLIC_|MOBX_CHECKS$)/.test(key)) hash.update(`${key}=${process.env[key]}`)
  }
  return hash.digest('hex')
}

function buildApp() {
  // The page that shows the component kit; only builds of our own have it.
  process.env.EXPO_PUBLIC_KIT_PAGE = '1'
  // Taken before the build: a source edited while it runs no longer matches the stamp, and the
  // next call builds again.
  const now = digest()
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === now) return
  console.log('Building the app...')
  const command = tool('expo', 'export', '--platform', 'web', '--output-dir', buildDir)
  const { status } = spawnSync(process.execPath, command, { cwd: root, stdio: 'inherit' })
  // The status is null when a signal ended the build, which then counts as 1. Leaving here keeps a
  // failed build from being stamped.
  if (status !== 0) process.exit(status ?? 1)
  writeFileSync(stamp, now)
}

module.exports = { buildApp }
if (require.main === module) {
  require('./env.cjs')
  buildApp()
}
