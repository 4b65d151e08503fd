// Finds a Chromium for the browser journeys; as root on Debian it installs one.
const { execSync } = require('node:child_process')
const { existsSync } = require('node:fs')
const path = require('node:path')

const onPath = (name) =>
  (process.env.PATH ?? '')
    .split(path.delimiter)
    .map((folder) => path.join(folder, name))
    .find(existsSync)

const usualPlaces = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
]

/**
 * CHROMIUM_PATH wins and is returned without a look at the disk. The result is undefined when
 * nothing is found.
 */
function find() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH
  const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome']
  // The order of names counts before that of folders: "chromium" in the last folder of the path
  // beats "google-chrome" in the first.
  return names.map(onPath).find(Boolean) || usualPlaces.find(existsSync)
}

function findChromium() {
  const found = find()
  if (found) return found
  // Windows has no getuid, so the optional call gives undefined there and nothing is installed.
  if (process.getuid?.() === 0 && onPath('apt-get')) {
    console.log('Installing Chromium...')
    // A failing command throws here, so its own error reaches the caller instead of the message
    // below.
    execSync('apt-get update -qq && apt-get install -y -qq chromium fonts-liberation fonts-noto-cjk', {
      stdio: ['ignore', 'ignore', 'inherit'],
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    })
    const installed = find()
    if (installed) return installed
  }
  throw new Error('No Chromium found: install Chromium or Chrome, or set CHROMIUM_PATH to its program file.')
}

module.exports = { findChromium }
if (require.main === module) console.log(findChromium())
