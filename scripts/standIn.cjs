// Tests and measurements run against the stand-in exchange, whatever .env.local names.
process.env.EXPO_PUBLIC_DOMAIN = ''
require('./env.cjs')
