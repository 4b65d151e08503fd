// Starts the project's programs with Node itself. "npx" is a batch file on Windows and would need a shell.
const { spawn } = require('node:child_process')
const path = require('node:path')

const root = path.join(__dirname, '..')
const packages = {
  expo: 'expo',
  jest: 'jest',
  tsc: 'typescript',
  biome: '@biomejs/biome',
  playwright: '@playwright/test',
}

/** Node's arguments that run a program of an installed package. */
function tool(name, ...args) {
  const folder = path.join(root, 'node_modules', packages[name])
  const { bin } = require(path.join(folder, 'package.json'))
  return [path.join(folder, bin[name] ?? bin), ...args]
}

const exchange = (...nodeOptions) => ['--import', 'tsx', ...nodeOptions, 'exchange/main.ts']

/** Runs programs side by side in this terminal. When one fails, all end. */
function runTogether(...programs) {
  const running = new Set(
    programs.map((args) => spawn(process.execPath, args, { cwd: root, stdio: 'inherit' })),
  )
  const end = (code) => {
    for (const child of running) child.kill()
    process.exit(code ?? 0)
  }
  for (const child of running) {
    child.on('exit', (code) => {
      running.delete(child)
      if (code !== 0 || !running.size) end(code)
    })
  }
  for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => end())
}

module.exports = { root, tool, exchange, runTogether }
