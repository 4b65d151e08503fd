// Puts the settings of .env.local and .env into the environment, as the bundler does. What is there already stays.
// While no DOMAIN is named, the build is for the stand-in exchange and gets its settings, too.
const { readFileSync } = require('node:fs')
const path = require('node:path')
const { parseEnv } = require('node:util')

function read(name) {
  let text = ''
  try {
    text = readFileSync(path.join(__dirname, '..', name), 'utf8')
  } catch {}
  for (const [key, value] of Object.entries(parseEnv(text))) process.env[key] ??= value
}

read('.env.local')
read('.env')
if (!process.env.EXPO_PUBLIC_DOMAIN) read('stand-in.env')
