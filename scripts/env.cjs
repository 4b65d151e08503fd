// Puts the settings of .env.local and .env into the environment, as the bundler does. What is there already stays.
const { readFileSync } = require('node:fs')
const path = require('node:path')

for (const name of ['.env.local', '.env']) {
  let text = ''
  try {
    text = readFileSync(path.join(__dirname, '..', name), 'utf8')
  } catch {}
  for (const [, key, , value] of text.matchAll(/^(\w+)=(["']?)(.*?)\2[ \t\r]*$/gm)) process.env[key] ??= value
}
