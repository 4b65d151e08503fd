// Tests and measurements run against the stand-in exchange, whatever .env.local and the environment name.
for (const name of Object.keys(process.env)) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name]
process.env.EXPO_PUBLIC_DOMAIN = ''
require('./env.cjs')
