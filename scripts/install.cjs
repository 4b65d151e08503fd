// Runs before the app or its tests: installs the packages unless those of package-lock.json are there.
require('./nodeVersion.cjs')
const { execSync } = require('node:child_process')
const { readFileSync } = require('node:fs')
const path = require('node:path')

const root = path.join(__dirname, '..')
const packages = (file) => JSON.parse(readFileSync(path.join(root, file), 'utf8')).packages

function complete() {
  try {
    const installed = packages('node_modules/.package-lock.json') // npm writes it last
    return Object.entries(packages('package-lock.json')).every(
      ([name, { version, optional }]) => !name || optional || installed[name]?.version === version,
    )
  } catch {
    return false
  }
}

if (!complete()) {
  console.log('Installing packages...')
  execSync('npm install --no-audit --no-fund', { cwd: root, stdio: 'inherit' })
}
