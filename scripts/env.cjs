// Puts the settings of .env.local and .env into the environment, as the bundler does. What is there already stays.
// While no DOMAIN is named, the build is for the stand-in exchange and gets its settings, too.
const { readFileSync } = require('node:fs')
const path = require('node:path')
const { parseEnv } = require('node:util')

function read(name, skipped) {
  let text = ''
  try {
    text = readFileSync(path.join(__dirname, '..', name), 'utf8')
  } catch {}
  for (const [key, value] of Object.entries(parseEnv(text)))
    if (!skipped?.test(key)) process.env[key] ??= value
}

// An empty DOMAIN in the environment means the stand-in: what the files tell the app belongs to another exchange. The
// bundler has a switch of its own that keeps it from them.
if (process.env.EXPO_PUBLIC_DOMAIN === '') process.env.EXPO_NO_DOTENV = '1'
const skipped = process.env.EXPO_NO_DOTENV ? /^EXPO_PUBLIC_/ : undefined
read('.env.local', skipped)
read('.env', skipped)
if (!process.env.EXPO_PUBLIC_DOMAIN) read('stand-in.env')
